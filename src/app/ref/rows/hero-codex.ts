/*
 * Types a table with one `level` for each pair of hero and star.
 */
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    collectRef: { monsterRefId: number; star: number; level: number };
  }
}

export const rules: TableRules = {
  collectRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
};
