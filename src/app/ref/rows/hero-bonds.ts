/*
 * Types the tables of hero bonds. The `star` and `type` in a hero's row are also the key of the
 * row that holds the attributes.
 */
import type { AttributeEffect } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    monsterFetterRef: { monsterRefId: number; star: number; type: number; relate: number[] };
    monsterFetterStarRef: { star: number; type: number; effect: AttributeEffect[] };
  }
}

export const rules: TableRules = {
  monsterFetterRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterFetterStarRef: { id: ['star', 'type'] },
};
