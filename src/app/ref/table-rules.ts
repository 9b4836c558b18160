import type { TableName } from './table-names';

/**
 * Rules for the rows of a table, beyond the types of their columns. The build and a test check them.
 *
 * ```ts
 * export const rules: TableRules = {
 *   monsterStarRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
 * };
 * ```
 */
export type TableRules = {
  // Numbered tables use the rule of their group: `taskRef` also covers `taskRef_5`.
  [Name in TableName | 'stageRef' | 'taskRef' | 'campTowerRef' | 'rechargeTypeRef']?: {
    /** Columns that identify a row. Default: `refId`, `id` or `key`, whichever exists. */
    id?: readonly string[];
    /** Columns with ids of another table, single or in a list. 0 stands for no id. */
    refersTo?: Record<string, TableName | 'goods' | 'stage'>;
  };
};
