import { basename } from 'node:path';
import { startTables } from '#app/ref/start-tables';
import { ENModuleName } from '#main/en-module-name';
import type { Rows } from './join-tables';

/** Of so many characters tables are worth a request of their own. */
const minLengthAlone = 20_000;
/** A table of a row or two is shorter than its request. */
const maxBundledLength = 500;
/** What the start needs is loaded side by side in parts of at most this length. */
const maxPartLength = 250_000;

/** `guild`, `three-pvp`: the tables of these features are needed when they are first asked for. */
const bundles = Object.keys(ENModuleName.tm).map(name =>
  name.replace(/(?<=[a-z])(?=[A-Z])/g, '-').toLowerCase(),
);

/**
 * The names of the tables that travel together: what play needs at its start with what is small, in a few parts, and the
 * tables of each feature that is downloaded later.
 */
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
    else (others[wordOf(owners[0])] ??= []).push(name);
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
