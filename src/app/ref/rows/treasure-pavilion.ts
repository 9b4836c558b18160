/*
 * Types the entries of the treasure pavilion, which take their ids from `functionOpenRef`. The
 * same property is declared in `trade.ts`, and TypeScript demands identical types, so change both.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    treasurePavilionRef: { refId: number; tips: string; icon: string; reward?: Goods[] };
  }
}

export const rules: TableRules = {
  treasurePavilionRef: { refersTo: { refId: 'functionOpenRef' } },
};
