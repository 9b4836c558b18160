import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

/** Number of ranks with a medal. */
export const medals = 3;

/**
 * Formats a rank, or returns 未上榜 without one.
 *
 * @param pattern - such as "第{0}名"
 */
export function rankText(rank = 0, pattern = '{0}'): string {
  return rank > 0 ? StringUtil.format(FW.G_W(pattern), rank) : FW.G_W('未上榜');
}

/** Formats a range of ranks: 4-10, or just 3. */
export const rankRangeText = ({ min, max }: { min: number; max: number }): string =>
  min === max ? String(min) : `${min}-${max}`;

/**
 * Shows a rank on a row: a medal for the first three, otherwise a text.
 *
 * @param label - name of the label
 * @param text - replaces the number
 */
export function showRank(row: Component, rank: number, label = 'lb_rank', text = rankText(rank)): void {
  row.setSelectedIndex('排名', rank >= 1 && rank <= medals ? rank - 1 : medals);
  row.tm(label).text = text;
}

/** Shows a range of ranks on a row. Only a single rank can have a medal. */
export function showRankRange(row: Component, places: { min: number; max: number }, label?: string): void {
  showRank(row, places.min === places.max ? places.min : 0, label, rankRangeText(places));
}
