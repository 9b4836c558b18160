/** The tier of rewards that a place belongs to; nothing below the last one. Client and server look there alike. */
export function tierOf<Tier extends { min: number; max: number }>(
  tiers: readonly Tier[],
  place: number,
): Tier | undefined {
  return tiers.find(({ min, max }) => min <= place && place <= max);
}
