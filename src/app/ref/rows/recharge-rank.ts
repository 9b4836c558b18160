import type { Goods } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    rechargeRankRef: {
      /** First and last rank of the reward. */
      refId: [first: number, last: number];
      /** Minimum value for these ranks: 10 for each yuan paid today. */
      number: number;
      reward: Goods[];
    };
  }
}
