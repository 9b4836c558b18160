import { BuyLimit, RefreshShopType, ShopNeedType } from '#app/enum/shop';
import type { RefRow } from '#app/ref/ref-rows';

type Label = RefRow<'shopLabelRef'>;
type WareRow = RefRow<'shopRef'>;

/** A shop item: name, goods, amount, price in the shop's currency, and further columns. */
type Ware = readonly [
  name: string,
  refId: number,
  number: number,
  price: number,
  ...special: Partial<WareRow>[],
];

type Shop = Pick<Label, 'id' | 'key' | 'name'> &
  Partial<Label> & {
    /** Id of the goods that items cost. */
    currency: number;
  };

/** Id of the general shop, to which many features add items. */
export const itemShop = 1;

/**
 * The rows of a shop. Daily limits reset at midnight. Shops that show a random selection sell each item once.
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

/** A single shop item. Features that add items to another feature's shop use `sort` from 101. */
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

// ---- Purchase limits and conditions

export const daily = (amount: number) => ({ buyType: BuyLimit.daily, amount });
export const weekly = (amount: number) => ({ buyType: BuyLimit.weekly, amount });
export const monthly = (amount: number) => ({ buyType: BuyLimit.monthly, amount });
export const inAll = (amount: number) => ({ buyType: BuyLimit.inAll, amount });
/** Sells the item at this percentage of its price. */
export const reduced = (discount: number) => ({ discount });
export const fromLevel = (level: number) => ({
  purchaseAuthority: ShopNeedType.PLAYER_LV,
  parameter: `${level}`,
});
export const fromVip = (level: number) => ({
  purchaseAuthority: ShopNeedType.VIP_LV,
  parameter: `${level}`,
});
/** Unlocks the item at a floor of the palace. */
export const fromFloor = (floor: number) => ({
  purchaseAuthority: ShopNeedType.DG_STAGE,
  parameter: `${floor}`,
});
