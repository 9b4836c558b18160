import { basename } from 'node:path';
import { startTables } from '#app/ref/start-tables';
import { ENModuleName } from '#main/en-module-name';
import type { Rows } from './join-tables';

/** Minimum length, in characters, at which the tables of a file get their own request. */
const minLengthAlone = 20_000;
/** Maximum length, in characters, of tables that are always loaded at the start. They are shorter than a request. */
const maxBundledLength = 500;
/** Maximum length, in characters, of each file with start tables. They are loaded in parallel. */
const maxPartLength = 250_000;

/** Names of feature bundles, such as `guild` and `three-pvp`. Their tables are loaded on demand. */
const bundles = Object.keys(ENModuleName.tm).map(name =>
  name.replace(/(?<=[a-z])(?=[A-Z])/g, '-').toLowerCase(),
);

/** Groups tables into downloads: small tables and those of the start in a few parts, others by feature. */
export function packTables(files: Readonly<Record<string, Record<string, Rows>>>): Record<string, string[]> {
  const found = new Map<string, string[]>();
  for (const [file, tables] of Object.entries(files)) {
    for (const name of Object.keys(tables)) found.set(name, [...(found.get(name) ?? []), file]);
  }
  const lengths = new Map(
    [...found].map(([name, owners]) => [name, JSON.stringify(owners.map(file => files[file][name])).length]),
  );
  const lengthOf = (names: readonly string[]) => names.reduce((sum, name) => sum + lengths.get(name)!, 0);

  const start: string[] = [];
  const packs: Record<string, string[]> = {};
  const others: Record<string, string[]> = {};
  for (const [name, owners] of found) {
    const feature = featureOf(owners);
    if (isForStart(name) || lengthOf([name]) < maxBundledLength) start.push(name);
    else if (feature) (packs[feature] ??= []).push(name);
    else (others[featureNameOf(owners[0])] ??= []).push(name);
  }
  for (const [word, names] of Object.entries(others)) {
    if (lengthOf(names) > minLengthAlone) packs[word] = names;
    else start.push(...names);
  }
  for (const [index, part] of inParts(start, lengthOf).entries()) packs[`start-${index + 1}`] = part;
  return packs;
}

function inParts(names: readonly string[], lengthOf: (part: readonly string[]) => number): string[][] {
  const parts: string[][] = [];
  for (const name of names) {
    const last = parts.at(-1);
    if (last && lengthOf([...last, name]) <= maxPartLength) last.push(name);
    else parts.push([name]);
  }
  return parts;
}

function isForStart(name: string): boolean {
  return startTables.some(start => start === name) || name.startsWith('guideStep_');
}

/** The bundle that all these files belong to, or `undefined`. */
function featureOf(files: readonly string[]): string | undefined {
  const [feature, ...others] = new Set(
    files.map(file => bundles.find(name => `${featureNameOf(file)}-`.startsWith(`${name}-`))),
  );
  return others.length ? undefined : feature;
}

/** Returns `guild-war` for `ref/guild-war.ts`. */
function featureNameOf(file: string): string {
  return basename(file, '.ts');
}
