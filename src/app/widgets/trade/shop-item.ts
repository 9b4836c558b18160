import { DI } from '#app/controller/di';
import type { CmdShopVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { ShopLabelRow, ShopRow } from '#app/ref/rows/shop';

/** State of a shop item from the server. Shops with lists of their own only fill in the first four fields. */
export type ShopItemState = Pick<CmdShopVO, 'shopRefId' | 'discount' | 'soldNum' | 'sellOut'> &
  Partial<CmdShopVO> & {
    /** `key` of the shop in `shopLabelRef`. Some shops have points of their own as currency. */
    refShopTypeKey?: string;
  };

/** Table row of a shop item, from a shop or an event. */
export type ShopItemRow = Pick<ShopRow, 'shopRefId' | 'name' | 'price' | 'item' | 'amount'> &
  Partial<ShopRow>;

/** An item in any shop. */
export interface ShopItem {
  cmdShopVO: ShopItemState;
  refShop: ShopItemRow;
}

/** An item of `shopRef`. */
export interface ShopTableItem extends ShopItem {
  refShop: ShopRow;
}

/** An item of an event: the event's id, and the name of the table with the row. */
export interface ActivityShopData extends ShopItem {
  actId: string;
  refName: string;
}

/** Currencies of shops that use points: a `key` of `sundriesRef` by the shop's key. */
const pointsByShop: Readonly<Record<string, string | undefined>> = {
  ladder: 'ladderPoints',
  qiQinQiZong: 'manzuPoints',
  threeVThree: 'duikangjifen',
};

/**
 * Returns the items that the server lists, in display order. Skips those without a row, which a newer server may have.
 */
export function listedItems(shops: readonly CmdShopVO[], refShopTypeKey?: string): ShopTableItem[] {
  const items = shops.flatMap((item): ShopTableItem[] => {
    const refShop = DI.Ref.RefMgrshopRef.getRef('shopRefId', item.shopRefId);
    return refShop ? [{ cmdShopVO: { ...item, refShopTypeKey }, refShop }] : [];
  });
  return items.sort((a, b) => a.refShop.sort - b.refShop.sort);
}

/** Returns all items of a shop, in display order. The server may omit those that the player hasn't bought yet. */
export function itemsOfShop(
  { id, key }: Pick<ShopLabelRow, 'id' | 'key'>,
  shops: readonly CmdShopVO[],
): ShopTableItem[] {
  const items = DI.Ref.RefMgrshopRef.getTlRef('shopType', id).map((refShop): ShopTableItem => {
    const { shopRefId, discount, amount } = refShop;
    const known = shops.find(item => item.shopRefId === shopRefId);
    const soldNum = known?.soldNum ?? 0;
    const sellOut = !!known?.sellOut || (amount > 0 && soldNum >= amount);
    return { cmdShopVO: { ...known, shopRefId, discount, soldNum, sellOut, refShopTypeKey: key }, refShop };
  });
  return items.sort((a, b) => a.refShop.sort - b.refShop.sort);
}

/**
 * Returns the current price of one piece. `discount` is the percentage of the price that the player pays; the server
 * omits 100.
 */
export function priceOf({ cmdShopVO, refShop }: ShopItem): Goods {
  const [{ refId, number }] = refShop.price;
  return { refId, number: Math.ceil(number * ((cmdShopVO.discount || 100) / 100)) };
}

/** Returns how much of a currency the player has. */
export function amountToPayWith(refId: number, shopKey = ''): number {
  const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
  if (owned) return owned;
  const points = DI.Ref.RefMgrsundriesRef.getRef('key', pointsByShop[shopKey]);
  return DI.CacheMgr.getCmdSundriesVO(points?.refId ?? refId)?.number ?? 0;
}

/** Returns the number of pieces that the player can still buy in this period; `undefined` without a limit. */
export function leftToBuy({ cmdShopVO, refShop }: ShopItem): number | undefined {
  return refShop.amount > 0 ? Math.max(refShop.amount - cmdShopVO.soldNum, 0) : undefined;
}
