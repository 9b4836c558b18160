import type { RefRow } from '#app/ref/ref-rows';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';

type Label = RefRow<'shopLabelRef'>;

/** Items that a shop currently offers to a player, each only once. */
interface Stock {
  day: number;
  wares: { shopRefId: number; discount: number; isSold: boolean }[];
  /** Day of the player's last visit. */
  seenOn?: number;
  /** Number of paid refreshes today. */
  paid: number;
  /** Free refreshes left. The next one is counted from `since`, in seconds. */
  free: number;
  since: number;
  /** Whether the chosen items are bought automatically when they appear. */
  isAuto: boolean;
  chosen: number[];
}

/** Values of `refreshType`: the player can refresh the items, or a feature sets them with {@link offerShopItems}. */
const [byHand, byFeature] = [2, 3];
const itemsInStock = 9;
/** Percent of the normal price, one of which is drawn for each item. */
const discounts = [100, 100, 100, 100, 80, 80, 50];

const stocks = playerState('shopStocks', () => ({}) as Record<number, Stock>);

/** Returns the player's current items and refreshes. Returns `undefined` for shops with fixed items. */
export function stockOf(player: Player, label: Label): Stock | undefined {
  const isGiven = label.refreshType.includes(byFeature);
  if (!isGiven && !label.refreshType.includes(byHand)) return undefined;
  const all = stocks(player);
  all[label.id] ??= newStock(player, label);
  const stock = all[label.id];
  if (isGiven) return stock;
  const day = player.world.today;
  if (stock.day !== day) {
    Object.assign(stock, { day, paid: 0 });
    restock(player, label, stock);
  }
  regain(stock, label, player.world.seconds);
  return stock;
}

/** Replaces the items of a shop whose feature decides what it sells. Each can be bought once. */
export function offerShopItems(player: Player, shop: number, shopRefIds: readonly number[]): void {
  const stock = stockOf(player, getRow('shopLabelRef', shop, 'id'))!;
  stock.wares = shopRefIds.map(shopRefId => {
    const { discount } = getRow('shopRef', shopRefId, 'shopRefId');
    return { shopRefId, discount, isSold: false };
  });
}

function newStock({ world }: Player, { refreshParam }: Label): Stock {
  const free = refreshParam.recoverMaxTimes ?? 0;
  return { day: 0, wares: [], paid: 0, free, since: world.seconds, isAuto: false, chosen: [] };
}

function regain(stock: Stock, { refreshParam }: Label, now: number): void {
  const { recoverTime, recoverMaxTimes = 0 } = refreshParam;
  if (!recoverTime) return;
  const come = Math.floor((now - stock.since) / recoverTime);
  stock.free = Math.min(stock.free + come, recoverMaxTimes);
  stock.since = stock.free < recoverMaxTimes ? stock.since + come * recoverTime : now;
}

/** Replaces the items with random ones. */
export function restock({ world: { random } }: Player, { id }: Label, stock: Stock): void {
  const all = rows('shopRef').where('shopType', id)?.rows ?? [];
  stock.wares = random.pickSome(all, itemsInStock).map(({ shopRefId }) => {
    return { shopRefId, discount: random.pick(discounts), isSold: false };
  });
}

/** Returns the refresh counters in the form that clients expect. */
export function refreshesOf({ refreshParam }: Label, stock: Stock | undefined) {
  if (!stock) return { freeRefreshCount: 0, nextFreeRefreshCountTime: 0 };
  const { recoverTime = 0, recoverMaxTimes = 0 } = refreshParam;
  return {
    todayRefreshBuyCount: stock.paid,
    freeRefreshCount: stock.free,
    nextFreeRefreshCountTime: stock.free < recoverMaxTimes ? stock.since + recoverTime : 0,
    refIdList: stock.chosen,
  };
}
