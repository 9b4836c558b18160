/*
 * Checks a parsed schema for rules about names, message ids and files, and reports all breaches in
 * one error. The three checks are generators that yield a sentence per breach, so one failure
 * doesn't hide the next. They only read the schema. Much rests on suffixes: ReqMsg, RspMsg, BC and
 * CacheAppMsg decide which partners a message needs and whether it has an id.
 */
import { nameHash } from './name-hash.mjs';

/** Throws if the schema breaks a rule that the client relies on. The message lists every violation. */
export function checkSchema(schema) {
  const names = new Set(schema.messages.map(message => message.name));
  const breaches = [
    ...checkNames(schema.messages, names),
    ...checkIds(schema.messages),
    ...checkFiles(schema),
  ];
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
    // BC is fine at the very end: CmdPayBC passes, but CmdABCDReqMsg doesn't.
    if (/BC(?!$)/.test(name)) yield `${name} would pass for a broadcast, which ends in BC`;
    // CmdACacheAppMsg needs both CmdA and CmdA_Key, whose fields become the parameters of the
    // generated getter.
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

/** Checks rules of protoc beyond syntax: unique enum members, complete imports and no import cycles. */
function* checkFiles({ messages, enumerations = [], imports = new Map() }) {
  const byName = new Map(messages.map(message => [message.name, message]));
  // Enum members share one namespace with messages and enumerations here, so x in both A and B is
  // a clash, and the second should be B__x.
  const taken = new Set([...messages, ...enumerations].map(({ name }) => name));
  for (const { name, members } of enumerations) {
    for (const [member] of members) {
      if (taken.has(member)) yield `${member} of ${name} has a namesake: call it ${name}__${member}`;
      taken.add(member);
    }
  }
  // A set, because several fields may need the same import.
  const lacking = new Set();
  for (const { name, package: owner, file, fields = [] } of messages) {
    for (const used of fields.flatMap(({ type }) => byName.get(type) ?? [])) {
      if (used.package !== owner) yield `${name} uses ${used.name} of another package`;
      else if (used.file !== file && !imports.get(file).includes(used.file))
        lacking.add(`${file} lacks: import "${used.file}";`);
    }
  }
  for (const [file, names] of imports)
    for (const name of names) if (!imports.has(name)) yield `${file} imports ${name}, which does not exist`;
  yield* lacking;
  // Collects the files that a file imports, directly or through others. The file itself isn't in
  // the result at first, so finding it there proves a cycle. Adding each file before descending
  // makes the recursion end on cycles.
  const reach = (file, found = new Set()) => {
    for (const next of imports.get(file) ?? []) if (!found.has(next)) reach(next, found.add(next));
    return found;
  };
  for (const file of imports.keys())
    if (reach(file).has(file)) yield `${file} imports itself, by way of others`;
}

/**
 * Name from which a message's id is derived. `undefined` for records, and for answers, which share their request's id.
 */
function baseName(name) {
  // CmdPayReqMsg gives Pay, but CmdPayBC keeps its suffix and gives PayBC. CmdPayRspMsg and
  // CmdPay_Key match neither pattern.
  const [, base] = /^(?:Cmd)?(\w+)ReqMsg$/.exec(name) ?? /^(?:Cmd)?(\w+(?:BC|CacheAppMsg))$/.exec(name) ?? [];
  return base;
}

export function answerOf(request) {
  return request.replace(/ReqMsg$/, 'RspMsg');
}
