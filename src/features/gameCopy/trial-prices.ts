import { enumBattleType } from '#app/enum/battle-type';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { RefRow } from '#app/ref/ref-rows';

type PriceRow = RefRow<'gamePriceRef'>;

const kinds: Readonly<Record<number, number | undefined>> = {
  [enumBattleType.gameCopyGold]: eActivityCopyPrice.GOLD_COINS,
  [enumBattleType.gameCopyExp]: eActivityCopyPrice.EXP,
  [enumBattleType.gameCopyRune]: eActivityCopyPrice.RUNE_AREA,
  [enumBattleType.jinglian_fuben]: eActivityCopyPrice.jinglian_fuben,
};

/** Returns the `type` of `gamePriceRef` for sweeps of a daily copy. For most copies it equals the battle type. */
export function sweepPriceType(fightType: enumBattleType): number {
  return kinds[fightType] ?? fightType;
}

/**
 * Returns the price of the n-th purchase. The last price applies to all further purchases.
 *
 * @param prices - the rows of one `type`, in the order of the table
 */
export function priceRow(prices: readonly PriceRow[], time: number): PriceRow | undefined {
  return prices[Math.min(Math.max(time, 1), prices.length) - 1];
}

/** Returns the total price of the next `count` purchases, after `bought` earlier ones. */
export function priceOfAll(prices: readonly PriceRow[], bought: number, count: number): number {
  let sum = 0;
  for (let time = bought + 1; time <= bought + count; time++) {
    sum += priceRow(prices, time)?.cost[0].number ?? 0;
  }
  return sum;
}
