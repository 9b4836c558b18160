/*
 * Types the tacticals with their levels, grades and mutual effects. Levels and grades are separate
 * tables, both keyed by the tactical's `refId` and a number.
 */
import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /**
     * The other side's number is part of the key: `restrain2` in row 1 is for 1 with 2.
     */
    tacticalRestrainRef: { refId: number } & { [other: `restrain${number}`]: AttributeEffect[] };
    tacticalRef: { refId: number; name: string; icon: string; textIcon: string };
    tacticalLevellRef: {
      refId: number;
      level: number;
      grade: number;
      effect: AttributeEffect[];
      consume: Goods[];
    };
    tacticalGradeRef: { refId: number; grade: number; skill: number[]; consume: Goods[]; level: number };
  }
}

export const rules: TableRules = {
  tacticalLevellRef: { id: ['refId', 'level'], refersTo: { refId: 'tacticalRef' } },
  tacticalGradeRef: { id: ['refId', 'grade'], refersTo: { refId: 'tacticalRef', skill: 'skillRef' } },
  tacticalRestrainRef: { refersTo: { refId: 'tacticalRef' } },
};
