import type { AttributeEffect } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** Teams that a player can save. */
    teamRef: { refId: number; key: string; name: string; show: number; functionOpenRefId?: number };
    /** Bonus for every hero of a team with `number` heroes of one camp. */
    campRestraintRef: { number: number; effect: AttributeEffect[] };
    reliefRef: { job: number; rank: number; effect: AttributeEffect[] };
  }
}

export const rules: TableRules = {
  teamRef: { refersTo: { functionOpenRefId: 'functionOpenRef' } },
  campRestraintRef: { id: ['number'] },
  reliefRef: { id: ['job', 'rank'], refersTo: { job: 'monsterJobRef' } },
};
