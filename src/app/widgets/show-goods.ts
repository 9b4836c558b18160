import type { Goods } from '#app/ref/row-shapes';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { ViewGoods } from './view-goods';

/**
 * Shows goods in a list whose rows are cells, or hold one as `com_goods`. A tap on one tells about it.
 *
 * ```ts
 * showGoods(this.com.tm('list_reward', List), answer.items?.tlCmdGoods);
 * ```
 */
export function showGoods(list: List, goods: readonly Goods[] = []): void {
  list.init(undefined, showCell);
  list.update(goods);
}

function showCell(_index: number, row: Component, goods: Goods): void {
  const cell = (row.find('com_goods') ?? row) as ViewGoods;
  cell.updateByCmdGoods(goods);
  cell.showTips = true;
}
