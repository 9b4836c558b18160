import { isGone, type Pack } from '#app/widgets/offers/show-packs';

/**
 * The day that a player is shown first: an earlier one whose pack he can still have, or else today. After the last pack
 * it stays on that.
 */
export function firstDay(packs: readonly Pack[], today: number): number {
  const missed = packs.slice(0, today).findIndex(pack => !isGone(pack));
  return missed < 0 ? Math.min(today, packs.length) : missed + 1;
}
