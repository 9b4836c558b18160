/*
 * Types the costs of lowering a hero's stars and of displacing one.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    monsterFallStarRef: { star: number; camp: number; fallStarConsume: Goods[] };
    monsterDisplaceFallRef: { star: number; displaceMainNum: number; displaceConsume: Goods[] };
  }
}

/**
 * The first cost depends on star and camp together, the second on the star alone, so its rows must
 * not repeat a star.
 */
export const rules: TableRules = {
  monsterFallStarRef: { id: ['star', 'camp'] },
  monsterDisplaceFallRef: { id: ['star'] },
};
