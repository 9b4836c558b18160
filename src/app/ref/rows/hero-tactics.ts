/*
 * Types tactics books and their costs. Books of equal quality share the costs, and the row is that
 * of the level being left: from 3 to 4 takes row 3.
 */
import type { Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    tacticsConfigRef: {
      defaultRefId: number;
      siteOpen: number[];
    };
  }

  interface RefRows {
    tacticsRef: GoodsRow & { skillId: number[] };
    /** Cost of raising a learnt book from this level. */
    tacticsLevelRef: { quality: number; level: number; cost: Goods[] };
  }
}

export const rules: TableRules = {
  tacticsLevelRef: { id: ['quality', 'level'] },
  tacticsRef: { refersTo: { skillId: 'skillRef' } },
};
