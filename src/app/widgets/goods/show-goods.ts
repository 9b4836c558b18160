import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import type { ViewGoods } from './view-goods';
import { ViewItemBase } from './view-item-base';

/**
 * Shows goods in a list whose rows are cells, or hold one as `com_goods` or `com_icon`. A tap on one tells about it. The
 * first of them is what the others come along with: some rows mark it.
 *
 * ```ts
 * showGoods(this.com.tm('list_reward', List), answer.items?.tlCmdGoods);
 * ```
 */
export function showGoods(list: List, goods: readonly Goods[] = []): void {
  list.init(undefined, (index, row: Component, each: Goods) => {
    fillCell(row.find('com_goods') ?? row.find('com_icon') ?? row, each);
    row.controllers.get('超值')?.setSelectedPage(index === 0);
  });
  list.update(goods);
}

/**
 * Shows goods in a single cell: one for all kinds of goods, or one that is made for items.
 *
 * @param showTips - whether a tap on it tells about them; otherwise it goes to what the cell lies on
 */
export function fillCell(cell: UIObject, goods: Goods & { id?: Int64 }, showTips = true): void {
  if (cell instanceof ViewItemBase) {
    cell.fill(goods.refId, { count: goods.number });
    cell.uniqueId = goods.id;
  } else {
    (cell as ViewGoods).updateByCmdGoods(goods);
  }
  (cell as ViewItemBase | ViewGoods).showTips = showTips;
}

/** Shows goods in a cell that is hidden while there are none. */
export function showOrHide(cell: ViewGoods, refId: number | undefined): void {
  cell.visible = !!refId;
  if (refId) cell.updateByRefId(refId);
}
