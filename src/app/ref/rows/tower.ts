/*
 * Types the tables of three kinds of towers. They share the columns of a floor, and each floor
 * names its stage and the floor that follows.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface TowerRow {
  refId: number;
  floor: number;
  stageRefId: number;
  nextRefId: number;
  aniUrl: string;
}

declare module '../ref-rows' {
  interface RefRows {
    /**
     * The shared `refId` is replaced by `climbTowerRefId`, which is why this table needs an `id`
     * rule and the other towers do not.
     */
    climbTowerRef: Omit<TowerRow, 'refId'> & { climbTowerRefId: number; targetReward: Goods[] };
    trialTowerRef: TowerRow & { starCondition: { type: number; number: number }[] };
    trialTowerConditionRef: { refId: number; desc: string };
    /**
     * Matches a whole family of tables, such as `campTowerRef_1`; the single rule for
     * `campTowerRef` covers them all.
     */
    [tower: `campTowerRef_${number}`]: TowerRow & { type: number };
    campTowerTypeRef: { type: number; time: number[] };
  }
}

/**
 * In the first two towers `nextRefId` must lead to a floor of the same table, or be 0 where none
 * follows.
 */
export const rules: TableRules = {
  climbTowerRef: { id: ['climbTowerRefId'], refersTo: { stageRefId: 'stage', nextRefId: 'climbTowerRef' } },
  trialTowerRef: { refersTo: { stageRefId: 'stage', nextRefId: 'trialTowerRef' } },
  campTowerRef: { refersTo: { stageRefId: 'stage' } },
  campTowerTypeRef: { id: ['type'] },
};
