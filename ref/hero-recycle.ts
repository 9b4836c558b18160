import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';
import { shardsOf } from './shared/hero-shards';

/** Souls for recycling a hero, by initial star. Each star doubles them, because raising it uses up a copy. */
export const soulsOf: Readonly<Record<number, number>> = { 3: 50, 4: 100, 5: 200 };
/** Souls for recycling a fragment. All fragments of a hero together give less than the hero. */
const soulsOfFragment: Readonly<Record<number, number>> = { 3: 2, 4: 3, 5: 4 };

const worth = (number: number) => [{ refId: Currency.heroSouls, number }];

export default {
  monsterSplitRef: Object.entries(soulsOf).map(([star, number]) => ({
    star: Number(star),
    split: worth(number),
  })),

  monsterCardSplitRef: [
    { itemId: Item.shardsOf4Stars, split: worth(soulsOfFragment[4]) },
    { itemId: Item.shardsOf5Stars, split: worth(soulsOfFragment[5]) },
    ...heroes.map(({ refId, initialStar }) => ({
      itemId: shardsOf(refId),
      split: worth(soulsOfFragment[initialStar]),
    })),
  ],
} satisfies Tables;
