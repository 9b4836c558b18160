/** Returns up to `count` different random entries of a list. */
export function pickRandom<Entry>(list: readonly Entry[], count: number): Entry[] {
  const left = [...list];
  const wanted = Math.min(count, left.length);
  return Array.from({ length: wanted }, () => left.splice(Math.floor(Math.random() * left.length), 1)[0]);
}
