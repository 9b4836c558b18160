/** What the trial tower's shop is paid with: the first is found on all its floors, the second on a few. */
export const trialGoods = { tokens: 201000, starStones: 201001 };
