import type { Goods } from '#app/ref/row-shapes';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import type { ViewGoods } from './view-goods';
import { ViewItemBase } from './view-item-base';

/**
 * Shows goods in a list whose rows are cells, or hold one as `com_goods` or `com_icon`. A tap on one tells about it.
 *
 * ```ts
 * showGoods(this.com.tm('list_reward', List), answer.items?.tlCmdGoods);
 * ```
 */
export function showGoods(list: List, goods: readonly Goods[] = []): void {
  list.init(undefined, (_index, row: Component, each: Goods) =>
    fillCell(row.find('com_goods') ?? row.find('com_icon') ?? row, each),
  );
  list.update(goods);
}

/** Shows goods in a single cell: one for all kinds of goods, or one that is made for items. */
export function fillCell(cell: UIObject, goods: Goods): void {
  if (cell instanceof ViewItemBase) cell.fill(goods.refId, { count: goods.number });
  else (cell as ViewGoods).updateByCmdGoods(goods);
  (cell as ViewItemBase | ViewGoods).showTips = true;
}
