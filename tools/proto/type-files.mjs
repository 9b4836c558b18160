/*
 * Turns a parsed schema into the source text of four TypeScript files: message interfaces, request
 * classes, enumerations and cache getters. Each exported function returns a string and leaves
 * writing it to the caller. The requests and the getters refer to the interfaces through
 * `./messages`, so these files belong together. Requests and enumerations are limited to package
 * g, while interfaces and getters cover every package.
 */
import { answerOf } from './check-schema.mjs';

/**
 * The 64-bit types become Int64, because a number is exact only up to 53 bits. Types that aren't
 * listed here keep their own name.
 */
const typeNames = {
  int32: 'number',
  sint32: 'number',
  int64: 'Int64',
  sint64: 'Int64',
  double: 'number',
  float: 'number',
  string: 'string',
  bool: 'boolean',
  bytes: 'Uint8Array',
};
const generated = '// Made by `npm run generate` from the files in proto/. Changes here are lost.\n';

/** Generates an interface for each message, and a map from names to interfaces. */
export function messagesFile({ messages }) {
  const interfaces = messages.map(
    message =>
      `${documentation(message.comment)}export interface ${message.name} {\n${message.fields.map(property).join('')}}\n`,
  );
  const byName = messages.map(({ name }) => `    ${name}: ${name};\n`).join('');
  return `${generated}import type { Int64 } from '#framework/proto/int64';

${interfaces.join('\n')}
declare module '#framework/proto/messages' {
  interface Messages {
${byName}  }
}
`;
}

function property(field) {
  return `${documentation(field.comment, '  ')}  ${field.name}: ${propertyType(field)};\n`;
}

/**
 * An optional record may be null, but an optional scalar keeps its plain type. So an optional CmdA
 * becomes `CmdA | null`, an optional int32 `number`, and a repeated one `number[]`.
 */
function propertyType({ type, label }) {
  const name = typeNames[type] ?? type;
  if (label === 'repeated') return `${name}[]`;
  return type in typeNames || label === 'required' ? name : `${name} | null`;
}

/** Generates a class for each request to the game server, grouped under the headings of the files. */
export function requestsFile({ messages, headings }) {
  const requests = messages.filter(({ name, package: owner }) => owner === 'g' && name.endsWith('ReqMsg'));
  // Sections follow the order of `headings`. A file without game requests gets no section, not
  // even its heading.
  const sections = [...headings].flatMap(([file, heading]) => {
    const classes = requests.filter(request => request.file === file).map(requestClass);
    return classes.length ? `// ${heading}\n\n${classes.join('\n')}` : [];
  });
  return `${generated}import { RequestMsg } from '#framework/proto/request-msg';
import type * as messages from './messages';

${sections.join('\n')}`;
}

function requestClass({ name }) {
  // CmdPayReqMsg becomes the class RequestPay, typed with CmdPayReqMsg and CmdPayRspMsg. A name
  // without the Cmd prefix would stay as it is.
  return `export class ${name.replace(/^Cmd(\w+)ReqMsg$/, 'Request$1')} extends RequestMsg<messages.${name}, messages.${answerOf(name)}> {
  override getReqMsgProtoName() {
    return '${name}';
  }
}
`;
}

/** Generates the enumerations of the game. Import them with `import * as CmdInterface`. */
export function enumerationsFile({ enumerations }) {
  const text = enumerations
    .filter(enumeration => enumeration.package === 'g')
    .map(({ name, members }) => {
      // Removes the prefix that keeps members unique in the schema: B__x of enumeration B becomes
      // plain x.
      const lines = members
        .map(([member, value]) => `  ${member.replace(`${name}__`, '')} = ${value},\n`)
        .join('');
      return `export enum ${name} {\n${lines}}\n`;
    });
  return `${generated}\n${text.join('\n')}`;
}

/** Generates the cache's typed getters: for each record that the server pushes, one by key and one for all. */
export function cacheGettersFile({ messages }) {
  const byName = new Map(messages.map(message => [message.name, message]));
  const records = messages
    .filter(({ name }) => name.endsWith('CacheAppMsg'))
    .map(({ name }) => name.replace(/CacheAppMsg$/, ''));
  // Throws if a pushed record has no key record, a breach that `checkSchema` reports.
  const getters = records.map(name => cacheGetters(name, byName.get(`${name}_Key`).fields));
  return `${generated}import { GameCacheMgr } from '#framework/game-cache-mgr';
import type { Int64 } from '#framework/proto/int64';
import type * as messages from './messages';

export abstract class CacheMgrGen extends GameCacheMgr {
${getters.join('\n')}}
`;
}

function cacheGetters(name, keys) {
  const type = `messages.${name}`;
  const parameters = keys.map(key => `${key.name}: ${propertyType(key)}`).join(', ');
  const names = keys.map(key => key.name);
  // One key is passed as it is, as in `get('CmdA', id)`. Several go into one object, as in
  // `get2('CmdA', { id, kind })`, so their names matter there.
  const call =
    names.length > 1
      ? `get2('${name}', { ${names.join(', ')} })`
      : `get(${[`'${name}'`, ...names].join(', ')})`;
  const one = `  get${name}(${parameters}): ${type} | undefined {\n    return this.${call};\n  }\n`;
  // A record without key fields gets only the getter without parameters, and none for a list.
  if (!keys.length) return one;
  return `${one}\n  getTl${name}(): ${type}[] {\n    return this.getValues('${name}');\n  }\n`;
}

/**
 * Further lines of a comment get the indent and an asterisk, so the block stays aligned. Without a
 * comment the result is empty and adds no blank line.
 */
function documentation(comment, indent = '') {
  return comment ? `${indent}/** ${comment.replaceAll('\n', `\n${indent} * `)} */\n` : '';
}
