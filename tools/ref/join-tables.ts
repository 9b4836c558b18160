import type { TableRules } from '#app/ref/table-rules';

export type Rows = Record<string, unknown>[];

/**
 * Puts together what several files say about the same tables, in the order of the files. It fails on a table that
 * does not exist and on two rows with the same id.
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

/** What tells a row apart, as `refId 800001` or `type 1, level 3`. */
export function idOf(name: string, row: Rows[number], rules: TableRules): string {
  return idColumns(name, row, rules)
    .map(column => `${column} ${row[column]}`)
    .join(', ');
}

export function idColumns(name: string, row: Rows[number], rules: TableRules): readonly string[] {
  const named = ruleOf(name, rules)?.id;
  return named ?? ['refId', 'id', 'key'].filter(column => column in row).slice(0, 1);
}

/** A numbered table follows the rule of its group. */
export function ruleOf(name: string, rules: TableRules): TableRules[keyof TableRules] {
  return rules[name as keyof TableRules] ?? rules[name.replace(/_\d+$/, '') as keyof TableRules];
}
