import type { GoodsFacts } from '#app/widgets/goods/goods-facts';
import { aboutGoods } from '#app/widgets/goods/goods-kinds';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Component } from '#platform/ui/component';

/** Shows goods in an item cell, with the frame of their quality. Hides the number if it is 1. */
export function showCell(
  component: Component,
  refId: number,
  { quality }: GoodsFacts,
  { number = 1, cell = 'item' } = {},
): void {
  const grade = aboutGoods(refId).isGraded ? quality : undefined;
  component.tm(cell, ViewGoods).updateByRefId(refId, number > 1 ? number : 0, grade);
  // Qualities beyond the last page use the last page.
  const last = component.tmc('品质').pageCount - 1;
  component.setSelectedIndex('品质', Math.min(Math.max(quality - 1, 0), last));
}
