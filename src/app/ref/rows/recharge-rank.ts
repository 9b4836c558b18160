import type { Goods } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    rechargeRankRef: {
      /** The first and the last place that it is for. */
      refId: [first: number, last: number];
      /** What such a place takes: 10 for each yuan that was paid today. */
      number: number;
      reward: Goods[];
    };
  }
}
