import { nameHash } from './name-hash.mjs';

/** Stops when the schema breaks a rule that the client relies on, with every breach in the message. */
export function checkSchema(schema) {
  const names = new Set(schema.messages.map(message => message.name));
  const breaches = [...checkNames(schema.messages, names), ...checkIds(schema.messages)];
  if (breaches.length) throw new Error(`The wire schema is broken:\n${breaches.join('\n')}`);
}

function* checkNames(messages, names) {
  const seen = new Set();
  for (const { name, package: owner } of messages) {
    if (!owner && name.endsWith('ReqMsg')) {
      yield `${name} is in no package: its file lacks the line "package g;"`;
    }
    if (seen.has(name)) yield `${name} is declared in two packages`;
    seen.add(name);
    if (name.endsWith('ReqMsg') && !names.has(answerOf(name))) yield `${name} has no answer`;
    if (name.endsWith('RspMsg') && !names.has(name.replace(/RspMsg$/, 'ReqMsg'))) {
      yield `${name} has no request`;
    }
    if (/BC(?!$)/.test(name)) yield `${name} would pass for a broadcast, which ends in BC`;
    if (name.endsWith('CacheAppMsg')) {
      const record = name.replace(/CacheAppMsg$/, '');
      if (!names.has(record) || !names.has(`${record}_Key`)) {
        yield `${name} needs ${record} and its key record`;
      }
    }
  }
}

function* checkIds(messages) {
  const names = new Map();
  for (const name of messages.map(message => baseName(message.name)).filter(Boolean)) {
    const id = nameHash(name);
    if (names.has(id)) yield `${names.get(id)} and ${name} share the message id ${id}: rename one`;
    names.set(id, name);
  }
}

/** The name that a message's id is made from; nothing for a record, and for an answer, which shares an id. */
function baseName(name) {
  const [, base] = /^(?:Cmd)?(\w+)ReqMsg$/.exec(name) ?? /^(?:Cmd)?(\w+(?:BC|CacheAppMsg))$/.exec(name) ?? [];
  return base;
}

export function answerOf(request) {
  return request.replace(/ReqMsg$/, 'RspMsg');
}
