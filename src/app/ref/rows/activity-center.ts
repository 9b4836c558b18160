/*
 * Merges a table of rewards by day into the shared `RefRows` interface and declares that
 * `targetLocation` holds an id of `getAwayRef`.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    accumulativeDayRef: {
      refId: number;
      minOrder: number;
      maxOrder: number;
      day: number;
      name: string;
      reward: Goods[];
      targetLocation: number;
    };
  }
}

export const rules: TableRules = {
  accumulativeDayRef: { refersTo: { targetLocation: 'getAwayRef' } },
};
