import type { AttributeEffect } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** The teams that a player keeps. */
    teamRef: { refId: number; key: string; name: string; show: number; functionOpenRefId?: number };
    /** What every hero of a team gains when so many of one camp stand in it. */
    campRestraintRef: { number: number; effect: AttributeEffect[] };
    reliefRef: { job: number; rank: number; effect: AttributeEffect[] };
  }
}

export const rules: TableRules = {
  teamRef: { refersTo: { functionOpenRefId: 'functionOpenRef' } },
  campRestraintRef: { id: ['number'] },
  reliefRef: { id: ['job', 'rank'], refersTo: { job: 'monsterJobRef' } },
};
