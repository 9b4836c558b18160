import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import type { ViewGoods } from './view-goods';
import { ViewItemBase } from './view-item-base';

/**
 * Shows goods in a list. Its rows are cells, or contain one named `com_goods` or `com_icon`. A tap on a cell opens the
 * details. Rows with the controller 超值 highlight the first goods.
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
 * Shows goods in a cell: a `ViewGoods` or one for a certain kind.
 *
 * @param showTips - whether a tap opens the details. Otherwise the tap goes to the cell's parent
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

/** Shows goods in a cell, or hides the cell if there are none. */
export function showOrHide(cell: ViewGoods, refId: number | undefined): void {
  cell.visible = !!refId;
  if (refId) cell.updateByRefId(refId);
}
