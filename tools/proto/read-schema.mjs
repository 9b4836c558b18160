import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import protobuf from 'protobufjs';

/**
 * @typedef {{ name: string, number: number, label: 'required' | 'optional' | 'repeated', type: string,
 *   default: number | boolean | undefined, comment: string | null }} Field `type` is a scalar or a message's name.
 * @typedef {{ name: string, package: string, file: string, comment: string | null, fields: Field[] }} Message
 * @typedef {{ name: string, package: string, members: [name: string, value: number][] }} Enumeration
 * @typedef {{ messages: Message[], enumerations: Enumeration[], headings: Map<string, string>,
 *   imports: Map<string, string[]> }} Schema `headings` holds the heading of each file.
 */

/**
 * Reads every .proto file in a folder. Messages and enumerations keep their order.
 * @returns {Schema}
 */
export function readSchema(folder) {
  const schema = { messages: [], enumerations: [], headings: new Map(), imports: new Map() };
  const root = new protobuf.Root();
  const files = readdirSync(folder, { recursive: true }).filter(path => path.endsWith('.proto'));
  for (const file of files.sort()) {
    const text = readFileSync(join(folder, file), 'utf8');
    schema.headings.set(file, /^\/\/ (.*)/.exec(text)?.[1] ?? '');
    protobuf.parse.filename = file;
    const { imports = [] } = protobuf.parse(text, root, { keepCase: true, alternateCommentMode: true });
    schema.imports.set(file, imports);
  }
  root.resolveAll();
  collect(root, schema);
  return schema;
}

function collect(namespace, schema) {
  for (const entry of namespace.nestedArray) {
    const { name, comment, filename: file } = entry;
    if (entry instanceof protobuf.Type) {
      const fields = entry.fieldsArray.map(readField).sort((first, second) => first.number - second.number);
      schema.messages.push({ name, package: namespace.name, file, comment, fields });
    } else if (entry instanceof protobuf.Enum) {
      schema.enumerations.push({ name, package: namespace.name, members: Object.entries(entry.values) });
    } else {
      collect(entry, schema);
    }
  }
}

function readField(field) {
  return {
    name: field.name,
    number: field.id,
    label: field.repeated ? 'repeated' : field.required ? 'required' : 'optional',
    type: field.type,
    default: field.options?.default,
    comment: field.comment,
  };
}
