import type { GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    badgeRef: GoodsRow;
    badgeIconRef: { refId: number; rank: number; name: string; precious: number };
    badgeGrowUpRef: { refId: number; level: number; skillDesc: string };
  }
}

export const rules: TableRules = {
  badgeIconRef: { id: ['refId', 'rank'], refersTo: { refId: 'badgeRef' } },
  badgeGrowUpRef: { id: ['refId', 'level'], refersTo: { refId: 'badgeRef' } },
};
