/**
 * Returns the id of a message on the wire: a hash of its name without `ReqMsg` or `RspMsg`, so that a request and its
 * answer have the same id. The generator checks that ids are unique.
 */
export function messageId(name: string): number {
  return nameHash(name.replace(/^Cmd/, '').replace(/(?:ReqMsg|RspMsg)$/, ''));
}

/** Hashes a name to its number on the wire. Types of cached records have such numbers, too. */
export function nameHash(name: string): number {
  let hash = 0;
  for (let at = 0; at < name.length; at++) hash = (Math.imul(31, hash) + name.charCodeAt(at)) | 0;
  return Math.abs(hash);
}
