import type { RefRow } from '#app/ref/ref-rows';
import { startTables } from '#app/ref/start-tables';
import { type TableName, tableNames } from '#app/ref/table-names';
import type { TableRules } from '#app/ref/table-rules';
import { addColumns } from './add-columns';
import { joinRules } from './join-rules';
import { joinTables, type Rows } from './join-tables';

const files = import.meta.glob<Record<string, Rows>>('../../ref/*.ts', { eager: true, import: 'default' });
const columns = import.meta.glob<Record<string, Rows>>('../../ref/*.ts', { eager: true, import: 'columns' });
const ruleFiles = import.meta.glob<TableRules>('../../src/app/ref/rows/*.ts', {
  eager: true,
  import: 'rules',
});

export const rules = joinRules(ruleFiles);

/** All tables that have rows, by name. */
export const tables = joinTables(files, tableNames, rules);
addColumns(tables, columns, rules);

/**
 * The rows of a reference table, for programs that are not the client: the client loads its tables.
 *
 * ```ts
 * const hero = table('monsterRef').find(row => row.refId === monsterRefId);
 * ```
 */
export function table<Name extends TableName>(name: Name): readonly RefRow<Name>[] {
  return (tables.get(name) ?? []) as RefRow<Name>[];
}

/** Tables of up to so many characters come with those of the start: a request would take longer than they do. */
const longestGuest = 20_000;

/**
 * The names of the tables that travel together. What play needs at its start comes in one go, and so does what is
 * small; the rest by the first of the files in `ref/` that fill it.
 */
export function packs(): Record<string, string[]> {
  const start = new Set<string>(startTables);
  const packs: Record<string, string[]> = { start: [] };
  const placed = new Set<string>();
  for (const [file, content] of Object.entries(files)) {
    for (const name of Object.keys(content)) {
      if (placed.has(name)) continue;
      placed.add(name);
      const isStart = start.has(name) || name.startsWith('guideStep_');
      const pack = isStart ? 'start' : file.replace(/^.*\/|\.ts$/g, '');
      packs[pack] ??= [];
      packs[pack].push(name);
    }
  }
  for (const [pack, names] of Object.entries(packs)) {
    if (pack === 'start' || lengthOf(names) > longestGuest) continue;
    packs.start.push(...names);
    delete packs[pack];
  }
  return packs;
}

function lengthOf(names: readonly string[]): number {
  return JSON.stringify(names.map(name => tables.get(name))).length;
}
