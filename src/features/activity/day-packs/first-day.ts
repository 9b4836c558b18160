import { isSoldOut, type Pack } from '#app/widgets/offers/show-packs';

/**
 * Returns the day to show first: the earliest one so far whose pack is still for sale, or else today. Once all days are
 * over, the last day.
 */
export function firstDay(packs: readonly Pack[], today: number): number {
  const missed = packs.slice(0, today).findIndex(pack => !isSoldOut(pack));
  return missed < 0 ? Math.min(today, packs.length) : missed + 1;
}
