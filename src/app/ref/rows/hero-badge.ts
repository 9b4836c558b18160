import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    badgeRef: GoodsRow;
    badgeIconRef: {
      refId: number;
      rank: number;
      name: string;
      /** Quality, from 1 for white. */
      precious: number;
      /** Maximum level at this rank. */
      maxLevel: number;
      /** Cost of reaching the rank. */
      cost: Goods[];
      effect: AttributeEffect[];
    };
    badgeGrowUpRef: {
      refId: number;
      level: number;
      skillDesc: string;
      /** Cost of reaching the level. */
      cost: Goods[];
      /** Total attributes at this level, without those of the rank. */
      effect: AttributeEffect[];
    };
  }
}

export const rules: TableRules = {
  badgeIconRef: { id: ['refId', 'rank'], refersTo: { refId: 'badgeRef' } },
  badgeGrowUpRef: { id: ['refId', 'level'], refersTo: { refId: 'badgeRef' } },
};
