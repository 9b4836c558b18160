/*
 * Adds the sign-in rewards to `RefRows`, with `signInRefId` as the key because there is no `refId`
 * column.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    signInRef: { signInRefId: number; desc: string; bestReward: Goods; reward: Goods[] };
  }
}

export const rules: TableRules = {
  signInRef: { id: ['signInRefId'] },
};
