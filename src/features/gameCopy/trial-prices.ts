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

/** The `type` of `gamePriceRef` for sweeps of a daily copy. Most have the number of their battles. */
export function sweepPriceType(fightType: enumBattleType): number {
  return kinds[fightType] ?? fightType;
}

/**
 * What the n-th purchase of a kind costs. The last price holds for all that come after it.
 *
 * @param prices - the rows of the kind, in the order of the table
 */
export function priceRow(prices: readonly PriceRow[], time: number): PriceRow | undefined {
  return prices[Math.min(Math.max(time, 1), prices.length) - 1];
}

/** What the next `count` purchases cost together, each at its own price, after those that were made before. */
export function priceOfAll(prices: readonly PriceRow[], bought: number, count: number): number {
  let sum = 0;
  for (let time = bought + 1; time <= bought + count; time++) {
    sum += priceRow(prices, time)?.cost[0].number ?? 0;
  }
  return sum;
}
