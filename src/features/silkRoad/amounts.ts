import type { Goods } from '#app/ref/row-shapes';
import type { Blessing } from '#app/ref/rows/silk-road';

// Yields of the silk road, calculated by client and server alike.

/** Returns an altar's bonus in percent. */
export function bonusOf(steps: readonly Blessing[], incense: number): number {
  return steps.findLast(step => step.incense <= incense)?.bonus ?? 0;
}

/** Returns the goods of a caravan that arrives. A robbed one loses a tenth. */
export function cargoOf(reward: readonly Goods[], isRobbed: boolean, bonus: number): Goods[] {
  const tenths = isRobbed ? 9 : 10;
  return reward.map(({ refId, number }) => ({
    refId,
    number: Math.round((number * tenths * (100 + bonus)) / 1000),
  }));
}

/** Returns the goods from a robbery or pickup. `ratio` is in thousandths. */
export function lootOf(goods: readonly Goods[], ratio: number, bonus: number): Goods[] {
  return goods.map(({ refId, number }) => ({
    refId,
    number: Math.ceil((Math.ceil((number * ratio) / 1000) * (100 + bonus)) / 100),
  }));
}
