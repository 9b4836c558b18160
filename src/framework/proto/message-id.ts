/**
 * The id under which a message travels: a hash of its name. A request and its answer share one, since the ending
 * that tells them apart does not count. The generator makes sure that no two messages have the same.
 */
export function messageId(name: string): number {
  return nameHash(name.replace(/^Cmd/, '').replace(/(?:ReqMsg|RspMsg)$/, ''));
}

/** The number that stands for a name on the wire. The kinds of cached records have theirs by it, too. */
export function nameHash(name: string): number {
  let hash = 0;
  for (let at = 0; at < name.length; at++) hash = (Math.imul(31, hash) + name.charCodeAt(at)) | 0;
  return Math.abs(hash);
}
