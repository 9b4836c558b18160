import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import type { Goods } from '#app/ref/row-shapes';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';

/** Children that show one part of the price: icon, amount, and a button that shows where to get more. */
type Place = readonly [picture: string, label: string, way?: string];

/** Returned when nothing is missing. */
export const enough = -1;

/** Shows the owned and needed amounts. Returns the id of the first goods that are missing, or `enough`. */
export function showBeastCost(com: Component, places: readonly Place[], cost: readonly Goods[]): number {
  const { ModelBag } = DI.ModelMgr;
  for (const [at, [picture, label, way]] of places.entries()) {
    const goods = cost[at];
    if (!goods) continue;
    const owned = ModelBag.getBagItemNum(goods.refId);
    ModelBag.setResIcon(com.tm(picture), goods.refId, false);
    UIExtendUtil.setText(
      com.tm(label),
      `${BigNum.shortNumNew(owned)}/${BigNum.shortNumNew(goods.number)}`,
      owned >= goods.number ? textColor.white : textColor.Red,
    );
    if (way) com.tm(way).setClick(() => DI.CtrlMgr.CtrlBag.showItemFrom(goods.refId));
  }
  return cost.find(goods => !ModelBag.checkGoodsEnough([goods]))?.refId ?? enough;
}

/** Shows a tip, and where to get the missing goods. */
export function showMissing(tip: string, needId: number): void {
  if (tip) DI.showTip(tip);
  if (needId !== enough) DI.CtrlMgr.CtrlBag.showItemFrom(needId);
}
