/*
 * Merges the agreement texts and the name tables into `RefRows`. The name rows have no `refId`, so
 * `rules` identifies them by their columns.
 */
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /**
     * A list of texts here, while the other agreements have a single text.
     */
    agreementAllRe: { key: string; desc: string[] };
    agreement3: { desc: string };
    agreement10: { desc: string };
    agreementAge: { desc: string };
    agreementMirra1: { desc: string };
    agreementMirra2: { desc: string };
    /**
     * Surname and name form the key together, so either may recur in other rows but not the same
     * pair.
     */
    roleMaleNameRef: { surname: string; name: string };
    roleFemaleNameRef: { surname: string; name: string };
  }
}

export const rules: TableRules = {
  roleMaleNameRef: { id: ['surname', 'name'] },
  roleFemaleNameRef: { id: ['surname', 'name'] },
};
