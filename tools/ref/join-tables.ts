import type { TableRules } from '#app/ref/table-rules';

export type Rows = Record<string, unknown>[];

/**
 * Puts together what several files say about the same tables, in the order of the files. It fails on a table that
 * does not exist and on two rows with the same id.
 */
export function joinTables(
  files: Readonly<Record<string, object>>,
  names: readonly string[],
  rules: TableRules,
): Map<string, Rows> {
  const joined = new Map<string, Rows>();
  const known = new Set(names);
  const origins = new Map<string, string>();
  for (const [file, tables] of Object.entries(files).sort(([a], [b]) => (a < b ? -1 : 1))) {
    for (const [name, rows] of Object.entries<Rows>(tables as Record<string, Rows>)) {
      if (!known.has(name) && !/^guideStep_\d+$/.test(name)) {
        throw new Error(`${file}: there is no table ${name}`);
      }
      for (const row of rows) {
        const id = idOf(name, row, rules);
        if (!id) continue;
        const key = `${name} ${id}`;
        const origin = origins.get(key);
        if (origin) {
          throw new Error(
            `${name} has ${id} twice, in ${origin} and ${file}. If more columns tell its rows apart, name them in src/app/ref/rows/.`,
          );
        }
        origins.set(key, file);
      }
      joined.set(name, [...(joined.get(name) ?? []), ...rows]);
    }
  }
  return joined;
}

/** What tells a row apart, as `refId 800001` or `type 1, level 3`. Nothing for rows that may be equal. */
function idOf(name: string, row: Rows[number], rules: TableRules): string | undefined {
  const columns = idColumns(name, row, rules);
  return columns.map(column => `${column} ${row[column]}`).join(', ') || undefined;
}

export function idColumns(name: string, row: Rows[number], rules: TableRules): readonly string[] {
  const named = ruleOf(name, rules)?.id;
  return named ?? ['refId', 'id', 'key'].filter(column => column in row).slice(0, 1);
}

/** A numbered table follows the rule of its group. */
export function ruleOf(name: string, rules: TableRules): TableRules[keyof TableRules] {
  return rules[name as keyof TableRules] ?? rules[name.replace(/_\d+$/, '') as keyof TableRules];
}
