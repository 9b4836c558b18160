import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import type { AnyView } from '#framework/ui/ui-base';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { refreshAt } from '../refresh-at';
import { amountToPayWith, itemsOfShop, type ShopItem } from './shop-item';
import { buyItem, showShopItem } from './show-shop-item';
import { whenBought } from './when-bought';

/** Tables that a screen with `showShop` needs. */
export const shopTables = () => ['sundriesRef', 'shopRef', 'shopLabelRef', ...goodsTables()] as const;

/** Default names of the screen's and the items' parts in the designs. */
const usualParts = {
  currency: 'icon_item',
  amount: '文本_数量',
  buy: '按钮_购买',
  itemParts: {
    item: 'com_icon',
    name: '文本_名称',
    currency: 'icon_item',
    cost: '文本_价格',
    discount: '文本_折扣',
    sold: '文本_购买次数',
  } as Parameters<typeof showShopItem>[2],
  /** Shown on a tap on a sold out item. */
  gone: '已售完!',
};

type Parts = Omit<typeof usualParts, 'gone'> & Partial<typeof usualParts>;

/**
 * Fills the screen of a shop with its own currency and sells its items until the screen closes. Sold out items come
 * last.
 *
 * ```ts
 * override enter(): void {
 *   showShop(this, 'peakDuelShop'); // the `key` in `shopLabelRef`
 * }
 * ```
 */
export function showShop(
  view: AnyView,
  refShopTypeKey: string,
  { gone = usualParts.gone, ...parts }: Parts = usualParts,
): void {
  const { com } = view;
  const { ModelBag, ModelShop } = DI.ModelMgr;
  const label = DI.Ref.RefMgrshopLabelRef.getRef('key', refShopTypeKey)!;
  const { shopLabelRef: currency } = label;
  const load = async () => {
    com.tm2(parts.amount).text = BigNum.shortNumNew(amountToPayWith(currency));
    const answer = await ModelShop.requestCmdShopList(label.id);
    if (!answer || !view.isValid) return;
    const isSoldOut = ({ cmdShopVO }: ShopItem) => Number(cmdShopVO.sellOut);
    const items = itemsOfShop(label, answer.shops);
    com.tm('list', List).update(items.sort((one, other) => isSoldOut(one) - isSoldOut(other)));
    refreshAt(view, [answer.nextResetTime], load);
  };
  ModelBag.setResIcon(com.tm2(parts.currency), currency, false);
  com.tm2(parts.currency).setClick(() => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: currency }, '简略'));
  com.tm('list', List).initVirtualList(undefined, (_index, cell: Component, item: ShopItem) => {
    showShopItem(cell, item, parts.itemParts);
    cell.tm2(parts.buy).setClick(() => (item.cmdShopVO.sellOut ? DI.showTipFW(gone) : buyItem(item)));
  });
  whenBought(view, load);
  void load();
}
