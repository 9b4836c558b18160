import { basename } from 'node:path';
import type { RefRow } from '#app/ref/ref-rows';
import { startTables } from '#app/ref/start-tables';
import { type TableName, tableNames } from '#app/ref/table-names';
import type { TableRules } from '#app/ref/table-rules';
import { ENModuleName } from '#main/en-module-name';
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

/** Of so many characters tables are worth a request of their own. */
const large = 20_000;

/**
 * The names of the tables that travel together: what play needs at its start with what is small, stages, and the tables
 * of each feature that is downloaded when it is first asked for.
 */
export function packs(): Record<string, string[]> {
  const packs: Record<string, string[]> = { start: [], stages: [] };
  const others: Record<string, string[]> = {};
  for (const name of tables.keys()) {
    const feature = featureOf(name);
    if (name.startsWith('stageRef_')) packs.stages.push(name);
    else if (isForStart(name)) packs.start.push(name);
    else if (feature) (packs[feature] ??= []).push(name);
    else (others[wordOf(filesOf(name)[0])] ??= []).push(name);
  }
  for (const [file, names] of Object.entries(others)) {
    if (JSON.stringify(names.map(name => tables.get(name))).length > large) packs[file] = names;
    else packs.start.push(...names);
  }
  return packs;
}

function isForStart(name: string): boolean {
  return startTables.some(start => start === name) || name.startsWith('guideStep_');
}

const bundles = Object.keys(ENModuleName.tm).map(name =>
  name.replace(/(?<=[a-z])(?=[A-Z])/g, '-').toLowerCase(),
);

/** The bundle that alone fills a table. */
function featureOf(table: string): string | undefined {
  const [feature, ...others] = new Set(
    filesOf(table).map(file => bundles.find(name => `${wordOf(file)}-`.startsWith(`${name}-`))),
  );
  return others.length ? undefined : feature;
}

function filesOf(table: string): string[] {
  return Object.keys(files).filter(file => table in files[file]);
}

/** `guild-war` for the file `ref/guild-war.ts`. */
function wordOf(file: string): string {
  return basename(file, '.ts');
}
