import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

const medals = 3;

/** Shows a place on a row: a medal for the first three, else the number, or what is given for it. */
export function showPlace(row: Component, rank: number, text = String(rank)): void {
  row.setSelectedIndex('排名', rank >= 1 && rank <= medals ? rank - 1 : medals);
  row.tm('text_rank').text = rank === -1 ? FW.G_W('未上榜') : text;
}
