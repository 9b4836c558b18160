/*
 * Types what splitting gives back: for a hero it depends on his stars alone, for a card on its
 * item in `goods`.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** Refund for dismissing a hero, by his stars. */
    monsterSplitRef: { star: number; split: Goods[] };
    monsterCardSplitRef: { itemId: number; split: Goods[] };
  }
}

export const rules: TableRules = {
  monsterSplitRef: { id: ['star'] },
  monsterCardSplitRef: { id: ['itemId'], refersTo: { itemId: 'goods' } },
};
