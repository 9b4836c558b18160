/** `type` in `gamePriceRef` of purchases whose price rises. */
export const priceKinds = { refill: 37, goldDie: 38 };
