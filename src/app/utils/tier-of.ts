/** Returns the reward tier of a rank; `undefined` below the last tier. Client and server both use it. */
export function tierOf<Tier extends { min: number; max: number }>(
  tiers: readonly Tier[],
  place: number,
): Tier | undefined {
  return tiers.find(({ min, max }) => min <= place && place <= max);
}
