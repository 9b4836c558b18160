// Checks the import rules and reports unused exports. Under src/: layers import only earlier layers, and features don't
// import each other in cycles. Under sandbox/: shared folders import no feature, and features have no import cycles.
import { readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, relative, sep } from 'node:path';
import { unusedExports } from './unused-exports.mjs';

const layers = ['platform', 'main', 'engine', 'framework', 'libutil', 'protobuf', 'app', 'features'];
/** Folders of `app` that all features use. They reach features only through `DI`. */
const foundation = ['base', 'controller', 'enum', 'generated', 'net', 'ref', 'unit-ani', 'utils', 'widgets'];
const root = 'src';
const server = 'sandbox';
/** Server folders that all features share. */
const shared = [
  'core',
  'transport',
  'economy',
  'task',
  'people',
  'hero',
  'battle',
  'mail',
  'red-dot',
  'events',
  'contests',
  'parties',
];
const importPattern =
  /\b(?:(?:import|export)\s+(type\b)?([^;'"]*?)\bfrom|import)\s*\(?\s*['"]([.#][^'"]+)['"]/g;

/** Files that are loaded with `app`, not with a feature's bundle. Screens of a feature must not import them. */
const comesWithApp = /^(model-|badges|battle-|contest-|entry-|formation-|jumps|screens)/;

/** Whether the rules apply to a file. Tests and files directly under src/ may import all layers. */
function isInLayer(file) {
  return file.endsWith('.ts') && !file.endsWith('.test.ts') && layers.includes(file.split(sep)[0]);
}

/**
 * Returns a file's imports: the specifier, the path below src/ (`undefined` if outside) and whether only types are
 * imported.
 */
function importsOf(file) {
  const matches = readFileSync(join(root, file), 'utf8').matchAll(importPattern);
  return Array.from(matches, ([, type, names, specifier]) => ({
    specifier,
    to: target(file, specifier),
    isTypeOnly: isOnlyTypes(type, names),
  }));
}

function target(file, specifier) {
  if (specifier.startsWith('#')) return specifier.slice(1).split('/');
  const path = relative(root, join(root, dirname(file), specifier));
  return path.startsWith('..') ? undefined : path.split(sep);
}

/** Whether an import disappears at build time: `import type`, or a list with only types. */
function isOnlyTypes(type, names = '') {
  const list = /^\s*\{([^}]*)\}\s*$/
    .exec(names)?.[1]
    .split(',')
    .filter(name => name.trim());
  return !!type || !!list?.every(name => name.trim().startsWith('type '));
}

/** Returns why a file may not import something, or `undefined` if it may. */
function reasonAgainst(file, { to, isTypeOnly }) {
  const [layer, folder] = file.split(sep);
  if (!to || !layers.includes(to[0])) return 'it lies outside the client';
  if (layers.indexOf(to[0]) > layers.indexOf(layer)) return `${layer} comes before ${to[0]}`;
  if (layer === 'features' && to[0] === 'features') {
    if (to[1] !== folder) return 'features know no others';
    if (!isTypeOnly && comesWithApp.test(to.at(-1)) && !comesWithApp.test(basename(file))) {
      return 'screens reach models through DI, or the build gets more pieces';
    }
  }
  const isFoundation = layer === 'app' && foundation.includes(folder);
  if (isFoundation && !isTypeOnly && isInFeature(to)) return 'features stand on it';
  return undefined;
}

/** Whether a path is inside a feature of `app`. */
function isInFeature([layer, folder]) {
  return layer === 'app' && folder === 'game';
}

function violationsOf(file, imports) {
  return imports.flatMap(each => {
    const reason = reasonAgainst(file, each);
    return reason ? `src/${file} may not import ${each.specifier}: ${reason}` : [];
  });
}

/** Maps each feature of `app` to the features that it imports, each with an example file. */
function featureImports(importsByFile) {
  const needs = new Map();
  for (const [file, imports] of importsByFile) {
    const from = file.split(sep);
    for (const { to, isTypeOnly } of imports) {
      if (isTypeOnly || !to || !isInFeature(from) || !isInFeature(to) || to[2] === from[2]) continue;
      if (!needs.has(from[2])) needs.set(from[2], new Map());
      needs.get(from[2]).set(to[2], file);
    }
  }
  return needs;
}

/** Maps each server feature to the features that it imports. The key `shared` stands for all shared folders. */
function serverFeatureImports() {
  const needs = new Map();
  const files = readdirSync(server, { recursive: true }).filter(
    file => /(?<!\.test)\.ts$/.test(file) && file.includes(sep),
  );
  for (const file of files) {
    const from = file.split(sep)[0];
    for (const [, to] of readFileSync(join(server, file), 'utf8').matchAll(/'#sandbox\/([\w-]+)\//g)) {
      if (to === from || shared.includes(to)) continue;
      const needing = shared.includes(from) ? 'shared' : from;
      if (!needs.has(needing)) needs.set(needing, new Map());
      needs.get(needing).set(to, file);
    }
  }
  return needs;
}

/** Returns the first import cycle between features, or `undefined`. */
function findCycle(needs) {
  const harmless = new Set();
  const search = (feature, way) => {
    const start = way.indexOf(feature);
    if (start >= 0) return way.slice(start);
    if (harmless.has(feature)) return undefined;
    for (const needed of needs.get(feature)?.keys() ?? []) {
      const cycle = search(needed, [...way, feature]);
      if (cycle) return cycle;
    }
    harmless.add(feature);
    return undefined;
  };
  for (const feature of needs.keys()) {
    const cycle = search(feature, []);
    if (cycle) return cycle;
  }
  return undefined;
}

function describeCycle(cycle, needs) {
  const files = cycle.map((from, index) => needs.get(from).get(cycle[(index + 1) % cycle.length]));
  return `features import each other: ${cycle.join(' → ')} → ${cycle[0]}, in ${files.join(', ')}`;
}

const files = readdirSync(root, { recursive: true }).filter(isInLayer);
const importsByFile = new Map(files.map(file => [file, importsOf(file)]));
const breaches = [...importsByFile].flatMap(([file, imports]) => violationsOf(file, imports));
const needs = featureImports(importsByFile);
const cycle = findCycle(needs);
if (cycle) breaches.push(describeCycle(cycle, needs));
const serverNeeds = serverFeatureImports();
const serverCircle = findCycle(serverNeeds);
if (serverCircle) breaches.push(describeCycle(serverCircle, serverNeeds));
for (const [feature, file] of serverNeeds.get('shared') ?? []) {
  breaches.push(`sandbox/${file} may not import ${feature}: all features share it`);
}
breaches.push(...unusedExports());

if (breaches.length) console.error(breaches.join('\n'));
console.log(`layers: ${files.length} files, ${breaches.length} breaches`);
process.exit(breaches.length ? 1 : 0);
