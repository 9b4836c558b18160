import type { Goods } from '#app/ref/row-shapes';

/** Reward that the player can select for a star: a row of `luckyStarAwardRef`. */
export interface StarAward {
  refId: number;
  /** Stars show only the first one. */
  reward: [Goods, ...Goods[]];
}

/** Price of a draw: a row of `luckyStarConsumeRef`. The first row is for the first draw of a round. */
export interface StarCost {
  refId: number;
  consume: [Goods];
}

/** Number of stars on the wheel, and of draws in a round. */
export const starCount = 12;
