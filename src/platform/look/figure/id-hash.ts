/** Hashes an id. The result must never change, because it determines what heroes look like. */
export function idHash(id: string): number {
  let hash = 0x811c9dc5;
  for (let at = 0; at < id.length; at++) hash = Math.imul(hash ^ id.charCodeAt(at), 0x01000193);
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b);
  return (hash ^ (hash >>> 13)) >>> 0;
}

/** Chooses an entry of a list by an id. The slot makes choices independent, for example of hat and face. */
export function pickFor<Value>(id: string, slot: string, list: readonly Value[]): Value {
  return list[idHash(id + slot) % list.length];
}
