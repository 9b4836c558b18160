import type { Goods } from '#app/ref/row-shapes';

/** A reward that can be hung on a star: a row of `luckyStarAwardRef`. */
export interface StarAward {
  refId: number;
  /** The star shows the first one. */
  reward: [Goods, ...Goods[]];
}

/** What a draw of a turn costs, the first one in the first row: `luckyStarConsumeRef`. */
export interface StarCost {
  refId: number;
  consume: [Goods];
}

/** How many stars a turn has. */
export const starCount = 12;
