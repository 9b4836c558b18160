import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';
import { shardsOf } from './shared/hero-shards';

/** What a hero is worth in souls, by his stars. To raise him takes one like him, so each star doubles it. */
export const soulsOf: Readonly<Record<number, number>> = { 3: 50, 4: 100, 5: 200 };
/** The same for a fragment of his. All that make him together are worth less than he is. */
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
