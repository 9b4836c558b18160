import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

/** The first places have medals. */
export const medals = 3;

/** A place in a ranking, or that there is none. @param pattern - what is said of it: "第{0}名" */
export function placeText(rank = 0, pattern = '{0}'): string {
  return rank > 0 ? StringUtil.format(FW.G_W(pattern), rank) : FW.G_W('未上榜');
}

/** Places that win the same: 4-10, or just 3. */
export const placesText = ({ min, max }: { min: number; max: number }): string =>
  min === max ? String(min) : `${min}-${max}`;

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

/** The same for places that win the same. Only a single one can have a medal. */
export function showPlaces(row: Component, places: { min: number; max: number }, label?: string): void {
  showPlace(row, places.min === places.max ? places.min : 0, label, placesText(places));
}
