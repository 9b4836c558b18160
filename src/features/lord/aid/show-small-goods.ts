/*
 * Fills a list with goods, one cell per row; the renderer is installed before the update that
 * hands over the goods.
 */
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

export function showSmallGoods(list: List, goods: readonly Goods[]): void {
  list.init(undefined, (_index, row: Component, each: Goods) => fillCell(row.tm('com_item_all'), each));
  list.update(goods);
}
