import type { RefRow } from '#app/ref/ref-rows';
import { type TableName, tableNames } from '#app/ref/table-names';
import type { TableRules } from '#app/ref/table-rules';
import { addColumns } from './add-columns';
import { joinRules } from './join-rules';
import { joinTables, type Rows } from './join-tables';
import { packTables } from './pack-tables';

const files = import.meta.glob<Record<string, Rows>>('../../ref/*.ts', { eager: true, import: 'default' });
const columns = import.meta.glob<Record<string, Rows>>('../../ref/*.ts', { eager: true, import: 'columns' });
const ruleFiles = import.meta.glob<TableRules>('../../src/app/ref/rows/*.ts', {
  eager: true,
  import: 'rules',
});

export const rules = joinRules(ruleFiles);

/** All tables with rows, by name. */
export const tables = joinTables(files, tableNames, rules);
addColumns(tables, columns, rules);

/**
 * Returns the rows of a reference table, for server, tools and tests. The client uses `DI.Ref` instead.
 *
 * ```ts
 * const hero = table('monsterRef').find(row => row.refId === monsterRefId);
 * ```
 */
export function table<Name extends TableName>(name: Name): readonly RefRow<Name>[] {
  return (tables.get(name) ?? []) as RefRow<Name>[];
}

let packed: Record<string, string[]> | undefined;

/** Names of the tables in each download. */
export function packs(): Record<string, string[]> {
  packed ??= packTables(files);
  return packed;
}
