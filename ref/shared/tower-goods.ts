/** Currencies of the trial tower's shop. All floors give the first, some of them the second. */
export const trialGoods = { tokens: 201000, starStones: 201001 };
