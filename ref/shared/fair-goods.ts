import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { item } from './goods';
import { randomChest } from './random-chest';

interface FestivalGoods {
  /** Currency of the stall. */
  coin: number;
  /** Ingredients for the kitchen, and its product. */
  flour: number;
  filling: number;
  treat: number;
}

const from = (first: number): FestivalGoods => ({
  coin: first,
  flour: first + 1,
  filling: first + 2,
  treat: first + 3,
});

/** Goods of each festival. */
export const fairGoods = { newYear: from(201650), sweepingDay: from(201660), mayDay: from(201670) };

interface FestivalNames {
  /** Function that gives the goods: id of a row of `getAwayRef`. */
  way: number;
  name: string;
  coin: string;
  flour: string;
  filling: string;
  treat: string;
  /** Possible contents of the product, in addition to coins. */
  surprises: readonly Goods[];
}

/** Rows of `itemRef_2` for a festival's goods. */
export function fairItems(
  goods: FestivalGoods,
  { way, name, coin, flour, filling, treat, surprises }: FestivalNames,
): RefRow<'itemRef_2'>[] {
  const obtainMethod = [way];
  return [
    item(goods.coin, coin, 4, `“${name}”佳节所得，可在小铺换取好礼。用不完的，下次佳节仍可使用。`, {
      tips: '作用于:佳节兑换',
      obtainMethod,
    }),
    item(goods.flour, flour, 2, `做${treat}所用。用不完的，下次佳节仍可使用。`, {
      tips: `作用于:${treat}`,
      obtainMethod,
    }),
    item(goods.filling, filling, 3, `做${treat}所用。用不完的，下次佳节仍可使用。`, {
      tips: `作用于:${treat}`,
      obtainMethod,
    }),
    randomChest(
      goods.treat,
      treat,
      4,
      '刚出笼的佳节美味，打开可得一份惊喜',
      [{ refId: goods.coin, number: 12 }, { refId: goods.coin, number: 30 }, ...surprises],
      { obtainMethod },
    ),
  ];
}
