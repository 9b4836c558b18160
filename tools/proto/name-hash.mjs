/**
 * The number that stands for a name on the wire: a hash of it. The client makes the same one with `nameHash` of
 * src/framework/proto/message-id.ts.
 */
export function nameHash(name) {
  let hash = 0;
  for (let at = 0; at < name.length; at++) hash = (Math.imul(31, hash) + name.charCodeAt(at)) | 0;
  return Math.abs(hash);
}
