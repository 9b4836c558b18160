/** What costs more each time: the `type` of `gamePriceRef`. */
export const priceKinds = { refill: 37, goldDie: 38 };
