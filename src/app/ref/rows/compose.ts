/*
 * Adds `composeRef`. The optional targets have only a `refId`, without an amount.
 */
import type { Goods } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    composeRef: {
      refId: number;
      type: number;
      consumeGoods: Goods[];
      targetGoods?: { refId: number }[];
      showGoods?: number;
    };
  }
}
