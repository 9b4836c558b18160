/*
 * Builds the recipes that turn fragments into heroes. Two recipes take shared fragments and give a
 * random hero of four or five stars; each hero also has a recipe of its own that takes its own
 * shards.
 */
import { Item } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { heroes, heroesByChance } from './hero';
import { shardsOf } from './shared/hero-shards';

/** `type` of recipes for heroes. */
const heroType = 1;
/** Fragments per hero, by initial star. */
const fragmentsOf: Record<number, number> = { 3: 20, 4: 30, 5: 50 };

/** A recipe that gives one of the heroes at random. */
function heroRecipe(refId: number, fragment: number, stars: number, heroIds: number[]): RefRow<'composeRef'> {
  // `fragmentsOf` covers only 3, 4 and 5 stars; any other value would leave the number undefined.
  // The first hero in the list is the one shown.
  return {
    refId,
    type: heroType,
    consumeGoods: [{ refId: fragment, number: fragmentsOf[stars] }],
    targetGoods: heroIds.map(hero => ({ refId: hero })),
    showGoods: heroIds[0],
  };
}

/**
 * Keeps the order of `heroesByChance`, so its first match becomes `showGoods`.
 */
function heroesWith(stars: number): number[] {
  return heroesByChance.filter(({ initialStar }) => initialStar === stars).map(({ refId }) => refId);
}

export default {
  composeRef: [
    heroRecipe(101, Item.shardsOf4Stars, 4, heroesWith(4)),
    heroRecipe(102, Item.shardsOf5Stars, 5, heroesWith(5)),
    ...heroes.map(({ refId, initialStar }) => {
      // The hero's id doubles as the recipe's id, so 101 and 102 must not be hero ids.
      return heroRecipe(refId, shardsOf(refId), initialStar, [refId]);
    }),
  ],
} satisfies Tables;
