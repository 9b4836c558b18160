import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';

/**
 * Shows owned and required goods: "320/20", in red if there are too few. A tap on the icon opens the details.
 *
 * @param enough - text colour if there are enough
 */
export function showNeed(
  picture: UIObject,
  label: UIObject,
  { refId, number }: Goods,
  enough = textColor.white,
): void {
  const { ModelBag } = DI.ModelMgr;
  const owned = ModelBag.getBagItemNum(refId);
  picture.icon = ModelBag.getResIconById(refId);
  picture.setClick(() => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId, num: number }, '简略'));
  const words = `${BigNum.shortNumNew(owned)}/${BigNum.shortNumNew(number)}`;
  UIExtendUtil.setText(label, words, owned < number ? textColor.Red : enough);
}

/** Lists required goods in rows with `icon` and `lb_cost`, in green if there are enough. A tap opens the details. */
export function showNeeds(list: List, costs: readonly Goods[]): void {
  const { ModelBag } = DI.ModelMgr;
  list.init(
    undefined,
    (_index, cell: Component, { refId, number }: Goods) => {
      const owned = ModelBag.getBagItemNum(refId);
      const words = `${BigNum.shortNumNew(owned)}/${BigNum.shortNumNew(number)}`;
      cell.tm('icon').icon = ModelBag.getResIconById(refId);
      UIExtendUtil.setText(cell.tm('lb_cost'), words, owned < number ? textColor.Red : textColor.Green);
    },
    (_index, _cell, { refId: resId }: Goods) => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId }, '简略'),
  );
  list.update(costs);
}

/**
 * Returns whether the player can pay. If not, shows the first missing goods.
 *
 * @param sequel - end of the tip, such as "，无法重铸"
 */
export function canPay(costs: readonly Goods[], sequel = ''): boolean {
  const { ModelBag } = DI.ModelMgr;
  const missing = costs.find(cost => !ModelBag.checkGoodsEnough([cost]));
  if (missing) DI.showTip(FW.G_W(DI.Ref.getItemNameById(missing.refId)) + FW.G_W(`不足${sequel}`));
  return !missing;
}
