/*
 * Types the entries of `threeWarMainRef` and ties each to a function of the client.
 */
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    threeWarMainRef: {
      order: number;
      key: string;
      bgImg: string;
      desc: string;
      reward: { refId?: number }[];
      functionId: number;
    };
  }
}

/**
 * A `functionId` without a row in `functionOpenRef` fails the check, except 0, which means none.
 */
export const rules: TableRules = {
  threeWarMainRef: { refersTo: { functionId: 'functionOpenRef' } },
};
