/*
 * Fills a purchase dialog from one goods entry and a price per piece, then leaves an
 * `AmountSetter` in charge. The goods, name, owned amount and both currency icons are set once,
 * while the total on the buy button comes from the setter's callback.
 */
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { AmountSetter } from '../choices/amount-setter';
import { ViewGoodsItem } from '../goods/view-goods-item';

interface Sale {
  goods: Goods;
  name: string;
  /** Price of a single piece. */
  price: Goods;
  /** Maximum number of pieces. */
  max: number;
}

/** Fills the dialog for buying several pieces. Returns the control that sets their number. */
export function showSale(com: Component, { goods, name, price, max }: Sale): AmountSetter {
  const { ModelBag } = DI.ModelMgr;
  com.tm('com_counter.com_item', ViewGoodsItem).updateByRefId(goods.refId, goods.number);
  com.tm('com_counter.lb_name').text = FW.G_W(name);
  const owned = BigNum.shortNum(ModelBag.getBagItemNum(goods.refId));
  com.tm('com_counter.lb_own').text = `${FW.G_W('（已拥有: ')}${owned}${FW.G_W('）')}`;
  ModelBag.setResIcon(com.tm('icon_once'), price.refId, false);
  ModelBag.setResIcon(com.tm('btn_sure.icon'), price.refId, false);
  com.tm('lb_once').text = BigNum.shortNum(price.number);
  const setter = new AmountSetter(com, () => {
    // A price of 20 and an amount of 3 give 60 before shortening. The callback reads `setter`, so
    // it must not run before the constructor has returned.
    com.tm('btn_sure.lb_cost').text = BigNum.shortNum(setter.amount * price.number);
  });
  setter.begin(max, 1);
  return setter;
}
