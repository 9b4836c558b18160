import { basename } from 'node:path';
import { startTables } from '#app/ref/start-tables';
import { ENModuleName } from '#main/en-module-name';
import type { Rows } from './join-tables';

/** Of so many characters tables are worth a request of their own. */
const large = 20_000;
/** A table of a row or two is shorter than its request. */
const tiny = 500;

/** `guild`, `three-pvp`: the tables of these features are needed when they are first asked for. */
const bundles = Object.keys(ENModuleName.tm).map(name =>
  name.replace(/(?<=[a-z])(?=[A-Z])/g, '-').toLowerCase(),
);

/**
 * The names of the tables that travel together: what play needs at its start with what is small, the stages, and the
 * tables of each feature that is downloaded later.
 */
export function packTables(files: Readonly<Record<string, Record<string, Rows>>>): Record<string, string[]> {
  const found = new Map<string, string[]>();
  for (const [file, tables] of Object.entries(files)) {
    for (const name of Object.keys(tables)) found.set(name, [...(found.get(name) ?? []), file]);
  }
  const lengthOf = (names: readonly string[]) =>
    JSON.stringify(names.map(name => found.get(name)!.map(file => files[file][name]))).length;

  const packs: Record<string, string[]> = { start: [], stages: [] };
  const others: Record<string, string[]> = {};
  for (const [name, owners] of found) {
    const feature = featureOf(owners);
    if (name.startsWith('stageRef_')) packs.stages.push(name);
    else if (isForStart(name) || lengthOf([name]) < tiny) packs.start.push(name);
    else if (feature) (packs[feature] ??= []).push(name);
    else (others[wordOf(owners[0])] ??= []).push(name);
  }
  for (const [word, names] of Object.entries(others)) {
    if (lengthOf(names) > large) packs[word] = names;
    else packs.start.push(...names);
  }
  return packs;
}

function isForStart(name: string): boolean {
  return startTables.some(start => start === name) || name.startsWith('guideStep_');
}

/** The bundle to which all these files belong. */
function featureOf(files: readonly string[]): string | undefined {
  const [feature, ...others] = new Set(
    files.map(file => bundles.find(name => `${wordOf(file)}-`.startsWith(`${name}-`))),
  );
  return others.length ? undefined : feature;
}

/** `guild-war` for the file `ref/guild-war.ts`. */
function wordOf(file: string): string {
  return basename(file, '.ts');
}
