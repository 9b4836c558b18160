import type { TableRules } from '#app/ref/table-rules';

export type Rows = Record<string, unknown>[];

/**
 * Merges the rows of several files by table, in the order of the file names. Throws on unknown tables and duplicate
 * ids.
 */
export function joinTables(
  files: Readonly<Record<string, Record<string, Rows>>>,
  names: readonly string[],
  rules: TableRules,
): Map<string, Rows> {
  const joined = new Map<string, Rows>();
  const origins = new Map<string, string>();
  for (const file of Object.keys(files).sort()) {
    for (const [name, rows] of Object.entries(files[file])) {
      if (!names.includes(name) && !/^guideStep_\d+$/.test(name)) {
        throw new Error(
          `${file}: there is no table ${name}. A new one is named in src/app/ref/table-names.ts.`,
        );
      }
      for (const row of rows) keepApart(`${name} has ${idOf(name, row, rules)}`, file, origins);
      joined.set(name, [...(joined.get(name) ?? []), ...rows]);
    }
  }
  return joined;
}

function keepApart(row: string, file: string, origins: Map<string, string>): void {
  const origin = origins.get(row);
  if (origin) {
    const hint = 'If more columns tell its rows apart, name them in src/app/ref/rows/.';
    throw new Error(`${row} twice, in ${origin} and ${file}. ${hint}`);
  }
  // Rows without an id may be equal.
  if (!row.endsWith(' ')) origins.set(row, file);
}

/** Describes a row's id: `refId 800001` or `type 1, level 3`. */
export function idOf(name: string, row: Rows[number], rules: TableRules): string {
  return idColumns(name, row, rules)
    .map(column => `${column} ${row[column]}`)
    .join(', ');
}

export function idColumns(name: string, row: Rows[number], rules: TableRules): readonly string[] {
  const named = ruleOf(name, rules)?.id;
  return named ?? ['refId', 'id', 'key'].filter(column => column in row).slice(0, 1);
}

/** Returns the rules of a table. Numbered tables share those of their group. */
export function ruleOf(name: string, rules: TableRules): TableRules[keyof TableRules] {
  return rules[name as keyof TableRules] ?? rules[name.replace(/_\d+$/, '') as keyof TableRules];
}
