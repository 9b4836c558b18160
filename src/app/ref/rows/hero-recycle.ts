import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    monsterCardSplitRef: { itemId: number; split: Goods[] };
  }
}

export const rules: TableRules = {
  monsterCardSplitRef: { id: ['itemId'], refersTo: { itemId: 'goods' } },
};
