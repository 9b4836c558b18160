import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    badgeRef: GoodsRow;
    badgeIconRef: {
      refId: number;
      rank: number;
      name: string;
      /** Its quality, from 1 for white on. */
      precious: number;
      /** The highest level at this rank. */
      maxLevel: number;
      /** What it costs to reach the rank. */
      cost: Goods[];
      effect: AttributeEffect[];
    };
    badgeGrowUpRef: {
      refId: number;
      level: number;
      skillDesc: string;
      /** What it costs to reach the level. */
      cost: Goods[];
      /** All that the badge gives at the level, without what its rank adds. */
      effect: AttributeEffect[];
    };
  }
}

export const rules: TableRules = {
  badgeIconRef: { id: ['refId', 'rank'], refersTo: { refId: 'badgeRef' } },
  badgeGrowUpRef: { id: ['refId', 'level'], refersTo: { refId: 'badgeRef' } },
};
