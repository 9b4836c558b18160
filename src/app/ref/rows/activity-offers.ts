/*
 * Merges three tables of offers, each with a list of goods as reward, into `RefRows`. It exports
 * no `rules` for them.
 */
import type { Goods } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    dayAccumuRechargeRef: { refId: number; openDay: number; title: string; number: number; reward: Goods[] };
    giftCheapRef: {
      refId: number;
      type: number;
      reward: Goods[];
      consume: Goods[];
      original: Goods[];
      hour: number;
    };
    levelGiftRef: { refId: number; level: number; reward: Goods[] };
  }
}
