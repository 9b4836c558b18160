import type { RefRow } from '#app/ref/ref-rows';

/** Recipes for all that no craft makes. */
const wholeType = 3;

/** The recipe that makes a whole thing of so many fragments: one of these, whom chance chooses if there are several. */
export function fromFragments(fragment: number, number: number, ...whole: number[]): RefRow<'composeRef'> {
  return {
    refId: fragment,
    type: wholeType,
    consumeGoods: [{ refId: fragment, number }],
    targetGoods: whole.map(refId => ({ refId })),
    showGoods: whole[0],
  };
}

/** Fragments of vice generals and of beasts' illusions have the id of the whole with another digit. */
export const fragmentsOf = (whole: number): number => whole + 100_000;
