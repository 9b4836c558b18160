import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import type { Goods } from '#app/ref/row-shapes';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';

/** Shows a price in green if the player can afford it, otherwise in red. */
export function showCost(picture: UIObject, label: UIObject, goods: Goods): void {
  DI.ModelMgr.ModelBag.setResIcon(picture, goods.refId, false);
  UIExtendUtil.setText(label, BigNum.shortNum(goods.number), colourOfCost(goods));
}

/** Shows several prices. The names of their pictures and labels are numbered from 1. */
export function showCosts(com: Component, costs: readonly Goods[]): void {
  for (const [at, goods] of costs.entries()) {
    showCost(com.tm2(`img_res${at + 1}`), com.tm2(`lb_res${at + 1}`), goods);
  }
}

/**
 * Shows a price on a button, in red if the player can't afford it. Without a price, the button's controller 免费 shows
 * that it is free.
 *
 * ```ts
 * showPrice(this.com.tm('btn_draw'), price);
 * ```
 */
export function showPrice(button: Component, price: Goods | undefined): void {
  const isFree = !price?.number;
  if (button.controllers.has('免费')) button.setSelectedPage('免费', isFree);
  if (isFree) return;
  const { ModelBag } = DI.ModelMgr;
  ModelBag.setResIcon(button.tm('icon'), price.refId, false);
  const colour = ModelBag.checkGoodsEnough([price]) ? '' : textColor.Red;
  UIExtendUtil.setText(button.tm('lb_cost'), BigNum.shortNum(price.number), colour);
}

export function colourOfCost(goods: Goods): textColor {
  return DI.ModelMgr.ModelBag.checkGoodsEnough([goods]) ? textColor.Green : textColor.Red;
}
