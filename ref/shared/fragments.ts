import type { RefRow } from '#app/ref/ref-rows';

/** `type` of recipes that belong to no special craft. */
const wholeType = 3;

/** A recipe that turns fragments into one of these goods at random. */
export function fromFragments(fragment: number, number: number, ...whole: number[]): RefRow<'composeRef'> {
  return {
    refId: fragment,
    type: wholeType,
    consumeGoods: [{ refId: fragment, number }],
    targetGoods: whole.map(refId => ({ refId })),
    showGoods: whole[0],
  };
}

/** Id of the fragments of a vice general or an illusion. */
export const fragmentsOf = (whole: number): number => whole + 100_000;
