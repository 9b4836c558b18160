/*
 * Declares the tables for help texts, recommended squads and hints on getting stronger, and tells
 * in `rules` how their rows are identified and linked. The hints have two levels: a row of
 * `strongerResFromRef` is the parent of the `strongerResChildFromRef` rows whose `typei` equals
 * its `type`.
 */
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    systemDescRef: { key: string; desc: string };
    commonProblemsRef: { refId: number; name: string; desc: string };
    recommendSquadRef: { refId: number; name: string; desc: string; squad: number[] };
    /**
     * `getAwayId` is a single reference here but a list in `strongerResChildFromRef`; both point
     * to `getAwayRef`.
     */
    strongerRef: { refId: number; icon: string; name: string; desc: string; getAwayId: number };
    strongerResFromRef: { type: number; icon: string; name: string; desc: string };
    /**
     * `typei` recurs for the children of one parent, so `name` completes the key and must be
     * unique within a `typei`.
     */
    strongerResChildFromRef: { typei: number; name: string; desc: string; getAwayId: number[] };
  }
}

export const rules: TableRules = {
  recommendSquadRef: { refersTo: { squad: 'monsterRef' } },
  strongerRef: { refersTo: { getAwayId: 'getAwayRef' } },
  strongerResFromRef: { id: ['type'] },
  strongerResChildFromRef: {
    id: ['typei', 'name'],
    refersTo: { typei: 'strongerResFromRef', getAwayId: 'getAwayRef' },
  },
};
