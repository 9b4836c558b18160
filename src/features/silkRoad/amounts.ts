import type { Goods } from '#app/ref/row-shapes';
import type { Blessing } from '#app/ref/rows/silk-road';

/** What the silk road brings. The server hands out what the screens promise: both reckon it here. */

/** What an altar adds by the incense that burns on it, in hundredths. */
export function bonusOf(steps: readonly Blessing[], incense: number): number {
  return steps.findLast(step => step.incense <= incense)?.bonus ?? 0;
}

/** What a caravan brings home. One that is robbed loses a tenth. */
export function cargoOf(reward: readonly Goods[], isRobbed: boolean, bonus: number): Goods[] {
  const tenths = isRobbed ? 9 : 10;
  return reward.map(({ refId, number }) => ({
    refId,
    number: Math.round((number * tenths * (100 + bonus)) / 1000),
  }));
}

/** What is taken on the way: `ratio` thousandths of some goods. */
export function lootOf(goods: readonly Goods[], ratio: number, bonus: number): Goods[] {
  return goods.map(({ refId, number }) => ({
    refId,
    number: Math.ceil((Math.ceil((number * ratio) / 1000) * (100 + bonus)) / 100),
  }));
}
