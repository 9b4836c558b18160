import type { TableRules } from '#app/ref/table-rules';
import { idOf, type Rows } from './join-tables';

/** Adds columns from other files to existing rows. Throws if the row is missing or the column already has a value. */
export function addColumns(
  tables: Map<string, Rows>,
  files: Readonly<Record<string, Record<string, Rows> | undefined>>,
  rules: TableRules,
): void {
  for (const [file, content] of Object.entries(files)) {
    for (const [name, additions] of Object.entries(content ?? {})) {
      const rows = new Map(tables.get(name)?.map(row => [idOf(name, row, rules), row]));
      for (const addition of additions) {
        const id = idOf(name, addition, rules);
        const row = rows.get(id);
        if (!row) throw new Error(`${file}: ${name} has no row with ${id}`);
        const taken = Object.keys(addition).find(column => column in row && row[column] !== addition[column]);
        if (taken) throw new Error(`${file}: ${taken} of ${name} with ${id} has a value already`);
        rows.set(id, { ...row, ...addition });
      }
      tables.set(name, [...rows.values()]);
    }
  }
}
