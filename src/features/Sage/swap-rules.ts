/** What a swap costs, by the hero's stars: keys of `constantConfigRef`. Heroes of other stars stay. */
export const swapCostKeys: Readonly<
  Record<number, 'fourStarReplacementCost' | 'fiveStarReplacementCost' | undefined>
> = {
  4: 'fourStarReplacementCost',
  5: 'fiveStarReplacementCost',
};

/** Heroes of 魏, 蜀 and 吴 change places. */
export const isSwapCamp = (camp: number) => camp >= 1 && camp <= 3;
