import type { RefRow } from '#app/ref/ref-rows';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';

type Label = RefRow<'shopLabelRef'>;

/** The wares that a shop has picked for a player, each to be had once. */
interface Stock {
  day: number;
  wares: { shopRefId: number; discount: number; isSold: boolean }[];
  /** The day on which he last looked at them. */
  seenOn?: number;
  /** How often he has paid for others today. */
  paid: number;
  /** How often he can have others for free, and since when the next time is on its way. */
  free: number;
  since: number;
  /** Whether what he has chosen is bought as soon as it comes. */
  isAuto: boolean;
  chosen: number[];
}

/** In `refreshType`: the player can have the shop filled anew, or its feature says what it sells, see {@link offerShopItems}. */
const [byHand, byFeature] = [2, 3];
const waresInStock = 9;
/** Now and then a ware in stock costs less. */
const discounts = [100, 100, 100, 100, 80, 80, 50];

const stocks = playerState('shopStocks', () => ({}) as Record<number, Stock>);

/** The stock of today, with the free refreshes that have come back; nothing in shops that always sell the same. */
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
    fill(player, label, stock);
  }
  regain(stock, label, player.world.seconds);
  return stock;
}

/**
 * Puts wares on the shelves of a shop that sells only what its feature gives it, each to be had once, in place of what
 * was left there.
 */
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

/** Puts other wares on the shelves. */
export function fill({ world: { random } }: Player, { id }: Label, stock: Stock): void {
  const all = rows('shopRef').where('shopType', id)?.rows ?? [];
  stock.wares = random.pickSome(all, waresInStock).map(({ shopRefId }) => {
    return { shopRefId, discount: random.pick(discounts), isSold: false };
  });
}

/** What the client is told of a stock besides its wares. */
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
