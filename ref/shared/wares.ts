import { BuyLimit, RefreshShopType, ShopNeedType } from '#app/enum/shop';
import type { RefRow } from '#app/ref/ref-rows';

type Label = RefRow<'shopLabelRef'>;
type WareRow = RefRow<'shopRef'>;

/** So many of some goods for so much of the shop's currency, and what else is special about it. */
type Ware = readonly [
  name: string,
  refId: number,
  number: number,
  price: number,
  ...special: Partial<WareRow>[],
];

type Shop = Pick<Label, 'id' | 'key' | 'name'> &
  Partial<Label> & {
    /** The goods that are paid with. */
    currency: number;
  };

/** The general shop, where many features sell something, too. */
export const itemShop = 1;

/**
 * The rows of a shop. Limits by the day end at midnight, with which the wares are counted anew. Shops that deal some of
 * their wares at a time have one of each.
 *
 * ```ts
 * const armoury = shop({ id: 41, key: 'armoury', name: '军械库', currency: Currency.arenaCoins }, [
 *   ['突破丹', Item.ascensionPill, 20, 40, daily(5), fromLevel(30)],
 * ]);
 * export default { shopLabelRef: [armoury.label], shopRef: armoury.wares } satisfies Tables;
 * ```
 */
export function shop(
  { currency, ...label }: Shop,
  wares: readonly Ware[],
): { label: Label; wares: WareRow[] } {
  const { AUTO_REFRESH } = RefreshShopType;
  const { refreshType = [AUTO_REFRESH] } = label;
  const once = refreshType.some(type => type !== AUTO_REFRESH) ? { amount: 1 } : {};
  return {
    label: { refreshParam: { hour: 0 }, ...label, refreshType, shopLabelRef: currency },
    wares: wares.map((ware, index) => ({ ...wareRow(label.id, index + 1, currency, ware), ...once })),
  };
}

/** A single ware. A feature that puts its own into the shop of another one counts the places there from 101 on. */
export function wareRow(
  shopType: number,
  sort: number,
  currency: number,
  [name, refId, number, price, ...special]: Ware,
): WareRow {
  return {
    shopRefId: shopType * 1000 + sort,
    shopType,
    name,
    item: [{ refId, number }],
    price: [{ refId: currency, number: price }],
    discount: 100,
    buyType: BuyLimit.none,
    amount: 0,
    sort,
    ...Object.assign({}, ...special),
  };
}

// ---- How often a ware can be bought, and by whom

export const daily = (amount: number) => ({ buyType: BuyLimit.daily, amount });
export const weekly = (amount: number) => ({ buyType: BuyLimit.weekly, amount });
export const monthly = (amount: number) => ({ buyType: BuyLimit.monthly, amount });
export const inAll = (amount: number) => ({ buyType: BuyLimit.inAll, amount });
/** Costs so many percents of its price. */
export const reduced = (discount: number) => ({ discount });
export const fromLevel = (level: number) => ({
  purchaseAuthority: ShopNeedType.PLAYER_LV,
  parameter: `${level}`,
});
export const fromVip = (level: number) => ({
  purchaseAuthority: ShopNeedType.VIP_LV,
  parameter: `${level}`,
});
/** For who stands before that floor of the palace. */
export const fromFloor = (floor: number) => ({
  purchaseAuthority: ShopNeedType.DG_STAGE,
  parameter: `${floor}`,
});
