import type { Component } from '#platform/ui/component';

const medals = 3;

/**
 * Shows a place in a ranking on a row: a medal for the first three, else a text.
 *
 * @param label - where the text stands
 * @param text - what is shown instead of the number
 */
export function showPlace(row: Component, rank: number, label = 'lb_rank', text = String(rank)): void {
  row.setSelectedIndex('排名', rank >= 1 && rank <= medals ? rank - 1 : medals);
  row.tm(label).text = text;
}
