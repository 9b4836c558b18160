import { showPlace as show } from '#app/widgets/show-place';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

/** A place in words. −1 is none. */
export const placeText = (rank: number): string => (rank === -1 ? FW.G_W('未上榜') : String(rank));

/** Shows a place on a row: a medal for the first three, else the number, or what is given for it. */
export function showPlace(row: Component, rank: number, text = placeText(rank)): void {
  show(row, rank, 'text_rank', text);
}
