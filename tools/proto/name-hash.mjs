/** Returns the hash that identifies a name on the wire. Must equal `nameHash` in src/framework/proto/message-id.ts. */
export function nameHash(name) {
  let hash = 0;
  for (let at = 0; at < name.length; at++) hash = (Math.imul(31, hash) + name.charCodeAt(at)) | 0;
  return Math.abs(hash);
}
