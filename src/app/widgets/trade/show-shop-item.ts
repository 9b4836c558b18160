import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { factsOf } from '../goods/goods-facts';
import { fillCell } from '../goods/show-goods';
import { type ActivityShopData, amountToPayWith, priceOf, type ShopItem } from './shop-item';

/** Default names of a shop item's parts in the designs. */
const usualNames = {
  item: 'com_item',
  name: 'text_name',
  currency: 'loader_res',
  cost: 'text_cost',
  discount: 'text_discount',
  limit: 'text_limit',
  sold: 'text_limitNum',
  isDiscounted: '折扣',
  isLimited: '限购',
  isSoldOut: '售完',
};

/**
 * Fills the cell of a shop item: goods, price, discount, number of purchases and whether it is sold out. Use `showLock`
 * to add the required level. The design can omit the name and the limit. With an empty name for `item`, the caller must
 * show the goods itself.
 *
 * ```ts
 * showShopItem(cell, { cmdShopVO, refShop }); // a design like ui/商店/ware.ts
 * showShopItem(cell, item, { name: 'lb_name', cost: 'lb_cost', currency: 'loader_icon' }); // one with other names
 * ```
 */
export function showShopItem(
  cell: Component,
  item: ShopItem,
  otherNames: Partial<typeof usualNames> = {},
): void {
  const names = { ...usualNames, ...otherNames };
  const { cmdShopVO, refShop } = item;
  const { ModelBag, ModelShop } = DI.ModelMgr;
  const [goods] = refShop.item;
  if (names.item) fillCell(cell.tm(names.item), goods);
  if (cell.controllers.has('品质')) cell.setSelectedIndex('品质', factsOf(goods.refId).quality - 1);
  const title = cell.find(names.name);
  if (title) title.text = FW.G_W(refShop.name);

  const price = priceOf(item);
  ModelBag.setResIcon(cell.tm(names.currency), price.refId, false);
  cell.tm(names.cost).text = BigNum.shortNum(price.number);
  const discount = cmdShopVO.discount || 100;
  cell.setSelectedPage(names.isDiscounted, discount < 100);
  cell.tm(names.discount).text = `${discount / 10}${FW.G_W('折')}`;

  cell.setSelectedPage(names.isSoldOut, cmdShopVO.sellOut);
  if (!cell.controllers.has(names.isLimited)) return;
  const { buyType = 0 } = refShop;
  cell.setSelectedPage(names.isLimited, buyType > 0);
  cell.tm(names.limit).text = ModelShop.getShopItemLimitBuyStr(buyType);
  cell.tm(names.sold).text = `${cmdShopVO.soldNum}/${refShop.amount}`;
}

/** Covers a shop item that needs a higher level or VIP level, and shows which. */
export function showLock(cell: Component, item: ShopItem, cover: '有黑底' | '无黑底' = '有黑底'): void {
  const lock = lockOf(item);
  cell.setSelectedPage('vip限制', lock ? cover : '否');
  cell.tm('text_vip').text = lock?.words ?? '';
  if (lock) cell.setSelectedPage('限购', false);
}

/**
 * Opens the purchase dialog for a shop item, or shows why the player can't buy it. Use `whenBought` to refresh the shop
 * afterwards.
 */
export function buyItem(item: ShopItem | ActivityShopData): void {
  const { cmdShopVO } = item;
  const soldOut = cmdShopVO.sellOut ? FW.G_W('已售完!') : undefined;
  const reason = soldOut ?? lockOf(item)?.refusal ?? missingCurrency(item);
  const offer = 'actId' in item ? item : cmdShopVO;
  if (reason) DI.showTip(reason);
  else void DI.CtrlMgr.getCtrlSage(({ SageShopPurchase }) => SageShopPurchase.load(offer));
}

/** Returns the texts for the level that a player lacks for an item: on its cell, and after a tap. */
function lockOf({ cmdShopVO, refShop }: ShopItem): { words: string; refusal: string } | undefined {
  const { ModelShop } = DI.ModelMgr;
  const { vipLevel = 0, level = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
  const neededVip = ModelShop.getNeedVip(refShop, cmdShopVO);
  const needed = ModelShop.getNeedLv(refShop);
  if (neededVip > vipLevel) {
    return {
      words: StringUtil.format(FW.G_W('vip{0}专属'), neededVip),
      refusal: FW.G_W('vip等级不足无法购买!'),
    };
  }
  if (needed <= level) return undefined;
  return { words: StringUtil.format(FW.G_W('{0}级解锁'), needed), refusal: FW.G_W('等级不足无法购买!') };
}

/** Returns which currency the player lacks for even one piece; `undefined` if he can pay. */
export function missingCurrency(item: ShopItem): string | undefined {
  const { refId, number } = priceOf(item);
  if (amountToPayWith(refId, item.cmdShopVO.refShopTypeKey) >= number) return undefined;
  const name = DI.Ref.getItemNameById(refId);
  return StringUtil.format(FW.G_W('{0}不足无法购买!'), FW.G_W(name));
}
