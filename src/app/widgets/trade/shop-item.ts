import { DI } from '#app/controller/di';
import type { CmdShopVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { ShopLabelRow, ShopRow } from '#app/ref/rows/shop';

/** What the server says of a ware. Shops that keep lists of their own fill in the first four. */
export type ShopItemState = Pick<CmdShopVO, 'shopRefId' | 'discount' | 'soldNum' | 'sellOut'> &
  Partial<CmdShopVO> & {
    /** The `key` of the shop in `shopLabelRef`. Some shops are paid with points of their own. */
    refShopTypeKey?: string;
  };

/** What the tables say of a ware, those of shops and those of activities. */
export type ShopItemRow = Pick<ShopRow, 'shopRefId' | 'name' | 'price' | 'item' | 'amount'> &
  Partial<ShopRow>;

/** A ware on any shelf. */
export interface ShopItem {
  cmdShopVO: ShopItemState;
  refShop: ShopItemRow;
}

/** A ware of `shopRef`. */
export interface ShopTableItem extends ShopItem {
  refShop: ShopRow;
}

/** A ware of an activity: the activity's id, and its table that holds the row. */
export interface ActivityShopData extends ShopItem {
  actId: string;
  refName: string;
}

/** Points that pay in a shop whose currency has no amount of its own: a `key` of `sundriesRef`. */
const pointsOfShops: Readonly<Record<string, string | undefined>> = {
  ladder: 'ladderPoints',
  qiQinQiZong: 'manzuPoints',
  threeVThree: 'duikangjifen',
};

/**
 * The wares that the server lists, in the order of their shelves. A server that is newer than the client may sell what
 * the tables don't have yet.
 */
export function waresListed(shops: readonly CmdShopVO[], refShopTypeKey?: string): ShopTableItem[] {
  const wares = shops.flatMap((ware): ShopTableItem[] => {
    const refShop = DI.Ref.RefMgrshopRef.getRef('shopRefId', ware.shopRefId);
    return refShop ? [{ cmdShopVO: { ...ware, refShopTypeKey }, refShop }] : [];
  });
  return wares.sort((a, b) => a.refShop.sort - b.refShop.sort);
}

/**
 * All wares that the tables give to a shop, in the order of its shelves. Of those that the player hasn't bought yet a
 * server may say nothing.
 */
export function waresOfShop(
  { id, key }: Pick<ShopLabelRow, 'id' | 'key'>,
  shops: readonly CmdShopVO[],
): ShopTableItem[] {
  const wares = DI.Ref.RefMgrshopRef.getTlRef('shopType', id).map((refShop): ShopTableItem => {
    const { shopRefId, discount, amount } = refShop;
    const known = shops.find(ware => ware.shopRefId === shopRefId);
    const soldNum = known?.soldNum ?? 0;
    const sellOut = !!known?.sellOut || (amount > 0 && soldNum >= amount);
    return { cmdShopVO: { ...known, shopRefId, discount, soldNum, sellOut, refShopTypeKey: key }, refShop };
  });
  return wares.sort((a, b) => a.refShop.sort - b.refShop.sort);
}

/** What one piece costs now. Discounts are percents of the price that are paid; the server leaves out those of 100. */
export function priceOf({ cmdShopVO, refShop }: ShopItem): Goods {
  const [{ refId, number }] = refShop.price;
  return { refId, number: Math.ceil(number * ((cmdShopVO.discount || 100) / 100)) };
}

/** How much the player has to pay with. */
export function amountToPayWith(refId: number, shopKey = ''): number {
  const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
  if (owned) return owned;
  const points = DI.Ref.RefMgrsundriesRef.getRef('key', pointsOfShops[shopKey]);
  return DI.CacheMgr.getCmdSundriesVO(points?.refId ?? refId)?.number ?? 0;
}

/** How many more the player may buy in this period; nothing when there is no limit. */
export function leftToBuy({ cmdShopVO, refShop }: ShopItem): number | undefined {
  return refShop.amount > 0 ? Math.max(refShop.amount - cmdShopVO.soldNum, 0) : undefined;
}
