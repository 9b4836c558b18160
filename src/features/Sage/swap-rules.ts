/** Prices of a swap by the hero's stars: keys of `constantConfigRef`. Heroes with other stars can't be swapped. */
export const swapCostKeys: Readonly<
  Record<number, 'fourStarReplacementCost' | 'fiveStarReplacementCost' | undefined>
> = {
  4: 'fourStarReplacementCost',
  5: 'fiveStarReplacementCost',
};

/** Only heroes of 魏, 蜀 and 吴 can be swapped. */
export const isSwapCamp = (camp: number) => camp >= 1 && camp <= 3;
