/*
 * Builds the rules for exchanging heroes and for taking back their stars, with rebirth stones as
 * the price. Heroes once used for a star come back as marks, which are defined here as items too.
 * The souls a mark is worth come from `soulsOf`, for its text and its effect alike, so the two
 * agree.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, ITEM_USE_TYPE, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { soulsOf } from './hero-recycle';
import { numbers } from './shared/curves';
import { item } from './shared/goods';

/**
 * A price as a list with one entry, the shape that the tables below expect.
 */
const stones = (number: number) => [{ refId: Item.rebirthStone, number }];

/** Marks that replace the heroes used for a star when it is refunded. */
const marks = [
  { refId: Item.markOf5Stars, star: 5, name: '五星将印' },
  { refId: Item.markOf4Stars, star: 4, name: '四星将印' },
  { refId: Item.markOf3Stars, star: 3, name: '三星将印' },
];

/** Stars that can be refunded. */
const fallingStars = numbers(11, 15);

/**
 * Exchange covers stars 6 to 15 and costs `star - 5` stones, so 1 to 10. Refunds cover stars 11 to
 * 15 in six camps, which makes 30 rows, at 3 to 7 stones.
 */
export default {
  itemRef_2: marks.map(({ refId, star, name }) =>
    item(refId, name, star, `武将升星时化入的${star}星武将，回溯后留下此印。一枚可换将魂${soulsOf[star]}。`, {
      tips: '作用于:兑换',
      useType: ITEM_USE_TYPE.N_TO_ITEM,
      effect: [{ refId: Currency.heroSouls, number: soulsOf[star] }],
      obtainMethod: [eCARD_FUNCTION_TYPE.transformation],
    }),
  ),

  monsterConfigRef: [
    { key: 'displaceTemple1', value: [1, 2, 3] },
    { key: 'displaceTemple2', value: [4, 5, 6] },
    { key: 'regenerateConsume', value: stones(2) },
    { key: 'starStuffReturn', value: marks.map(({ refId, star }) => ({ refId, star })) },
  ],

  monsterDisplaceFallRef: numbers(6, 15).map(star => ({
    star,
    displaceMainNum: star < 8 ? 1 : star < 11 ? 2 : 3,
    displaceConsume: stones(star - 5),
  })),

  monsterFallStarRef: fallingStars.flatMap(star =>
    numbers(1, 6).map(camp => ({ star, camp, fallStarConsume: stones(star - 8) })),
  ),
} satisfies Tables;
