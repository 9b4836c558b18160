import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

const medals = 3;

/** A place in a ranking, or that there is none. */
export const placeText = (rank: number): string => (rank > 0 ? String(rank) : FW.G_W('未上榜'));

/**
 * Shows a place in a ranking on a row: a medal for the first three, else a text.
 *
 * @param label - where the text stands
 * @param text - what is shown instead of the number
 */
export function showPlace(row: Component, rank: number, label = 'lb_rank', text = placeText(rank)): void {
  row.setSelectedIndex('排名', rank >= 1 && rank <= medals ? rank - 1 : medals);
  row.tm(label).text = text;
}

/** The same for places that win the same: 4-10. */
export function showPlaces(row: Component, { min, max }: { min: number; max: number }, label?: string): void {
  if (min === max) showPlace(row, min, label);
  else showPlace(row, 0, label, `${min}-${max}`);
}
