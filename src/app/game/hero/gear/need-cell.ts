import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';

/**
 * Shows required goods in a cell (`组件_武将副将_消耗`), with "1/2" below.
 *
 * @param owned - number that the player has selected. Default: the number in the bag
 */
export function showNeedCell(
  cell: Component,
  { refId, number }: Goods,
  owned = DI.ModelMgr.ModelBag.getBagItemNum(refId),
): void {
  cell.tm('com_icon', ViewGoods).updateByRefId(refId);
  const words = `${BigNum.shortNumNew(owned)}/${BigNum.shortNumNew(number)}`;
  UIExtendUtil.setText(cell.tm('lb_num'), words, owned < number ? textColor.Red : textColor.white);
}
