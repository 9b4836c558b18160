/** A number from an id, the same on every device and in every version: a hero must not change overnight. */
export function idHash(id: string): number {
  let hash = 0x811c9dc5;
  for (let at = 0; at < id.length; at++) hash = Math.imul(hash ^ id.charCodeAt(at), 0x01000193);
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b);
  return (hash ^ (hash >>> 13)) >>> 0;
}

/** Chooses one of a list for an id. The slot keeps its choices apart: hat and face are chosen independently. */
export function pickFor<Value>(id: string, slot: string, list: readonly Value[]): Value {
  return list[idHash(id + slot) % list.length];
}
