/**
 * The number of a name: its 32-bit hash without the sign. Messages travel under it (`messageId` of
 * src/framework/proto/message-id.ts makes the same one), and so do the kinds of cached records.
 */
export function nameHash(name) {
  let hash = 0;
  for (let at = 0; at < name.length; at++) hash = (Math.imul(31, hash) + name.charCodeAt(at)) | 0;
  return Math.abs(hash);
}
