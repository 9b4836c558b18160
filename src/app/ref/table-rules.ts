import type { TableName } from './table-names';

/**
 * What holds for the rows of a table beyond the types of their columns. The build and a test keep watch over it.
 *
 * ```ts
 * export const rules: TableRules = {
 *   monsterStarRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
 * };
 * ```
 */
export type TableRules = {
  // A numbered table follows the rule of its group: that of `taskRef` holds for `taskRef_5`.
  [Name in TableName | 'stageRef' | 'taskRef' | 'campTowerRef' | 'rechargeTypeRef']?: {
    /** The columns that tell rows apart. Without them it is `refId`, `id` or `key`, whichever there is. */
    id?: readonly string[];
    /** Columns that hold ids of another table, in a list or alone. 0 is no id. */
    refersTo?: Record<string, TableName | 'goods' | 'stage'>;
  };
};
