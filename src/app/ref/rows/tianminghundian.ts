/*
 * Types rows that pair a hero with a stage; the stage must be in the numbered table `stageRef_62`,
 * not just in any stage table.
 */
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    tianMingHunDianRef: { refId: number; heroId: number; stageRefId: number };
  }
}

export const rules: TableRules = {
  tianMingHunDianRef: { refersTo: { heroId: 'monsterRef', stageRefId: 'stageRef_62' } },
};
