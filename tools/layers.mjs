// Checks who imports whom, and that somebody imports what is exported. Under src/: every layer only those before it, and features nobody who needs them. Under
// sandbox/: what all features share none of them, and features nobody who needs them.
import { readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, relative, sep } from 'node:path';
import { unusedExports } from './unused-exports.mjs';

const layers = ['platform', 'main', 'engine', 'framework', 'libutil', 'protobuf', 'app', 'features'];
/** What all features of `app` stand on. It reaches them through `DI`. */
const ground = ['base', 'controller', 'enum', 'generated', 'net', 'ref', 'unit-ani', 'utils', 'widgets'];
const root = 'src';
const server = 'sandbox';
/** What all features of the server share. */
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

/** Files that screens of a feature don't import: they come with `app`, not with the feature's own piece of the build. */
const comesWithApp = /^(model-|badges|battle-|contest-|entry-|formation-|jumps|screens)/;

/** Files directly under src/ put the layers together and may import all of them; tests may, too. */
function isBound(file) {
  return file.endsWith('.ts') && !file.endsWith('.test.ts') && layers.includes(file.split(sep)[0]);
}

/** What a file imports: how it says so, the path below src/ (nothing outside of it), and whether only types come of it. */
function importsOf(file) {
  const matches = readFileSync(join(root, file), 'utf8').matchAll(importPattern);
  return Array.from(matches, ([, type, names, specifier]) => ({
    specifier,
    to: target(file, specifier),
    vanishes: isOnlyTypes(type, names),
  }));
}

function target(file, specifier) {
  if (specifier.startsWith('#')) return specifier.slice(1).split('/');
  const path = relative(root, join(root, dirname(file), specifier));
  return path.startsWith('..') ? undefined : path.split(sep);
}

/** Types vanish when the client is built: `import type` and lists in which every name is a type. */
function isOnlyTypes(type, names = '') {
  const list = /^\s*\{([^}]*)\}\s*$/
    .exec(names)?.[1]
    .split(',')
    .filter(name => name.trim());
  return !!type || !!list?.every(name => name.trim().startsWith('type '));
}

/** Why a file may not import something; nothing when it may. */
function objectionTo(file, { to, vanishes }) {
  const [layer, folder] = file.split(sep);
  if (!to || !layers.includes(to[0])) return 'it lies outside the client';
  if (layers.indexOf(to[0]) > layers.indexOf(layer)) return `${layer} comes before ${to[0]}`;
  if (layer === 'features' && to[0] === 'features') {
    if (to[1] !== folder) return 'features know no others';
    if (!vanishes && comesWithApp.test(to.at(-1)) && !comesWithApp.test(basename(file))) {
      return 'screens reach models through DI, or the build gets more pieces';
    }
  }
  const isGround = layer === 'app' && ground.includes(folder);
  if (isGround && !vanishes && isInFeature(to)) return 'features stand on it';
  return undefined;
}

/** Whether a path leads to one of the features of `app`. */
function isInFeature([layer, folder]) {
  return layer === 'app' && folder === 'game';
}

function breachesOf(file, imports) {
  return imports.flatMap(each => {
    const objection = objectionTo(file, each);
    return objection ? `src/${file} may not import ${each.specifier}: ${objection}` : [];
  });
}

/** Which features of `app` need which others, and a file that shows it. */
function needsOf(importsByFile) {
  const needs = new Map();
  for (const [file, imports] of importsByFile) {
    const from = file.split(sep);
    for (const { to, vanishes } of imports) {
      if (vanishes || !to || !isInFeature(from) || !isInFeature(to) || to[2] === from[2]) continue;
      if (!needs.has(from[2])) needs.set(from[2], new Map());
      needs.get(from[2]).set(to[2], file);
    }
  }
  return needs;
}

/** The same of the server's features, and under `shared` what these folders need of them. */
function needsOnServer() {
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

/** Features that need each other, on whatever way, can't be understood alone. */
function findCircle(needs) {
  const harmless = new Set();
  const search = (feature, way) => {
    const start = way.indexOf(feature);
    if (start >= 0) return way.slice(start);
    if (harmless.has(feature)) return undefined;
    for (const needed of needs.get(feature)?.keys() ?? []) {
      const circle = search(needed, [...way, feature]);
      if (circle) return circle;
    }
    harmless.add(feature);
    return undefined;
  };
  for (const feature of needs.keys()) {
    const circle = search(feature, []);
    if (circle) return circle;
  }
  return undefined;
}

function describeCircle(circle, needs) {
  const files = circle.map((from, index) => needs.get(from).get(circle[(index + 1) % circle.length]));
  return `features import each other: ${circle.join(' → ')} → ${circle[0]}, in ${files.join(', ')}`;
}

const files = readdirSync(root, { recursive: true }).filter(isBound);
const importsByFile = new Map(files.map(file => [file, importsOf(file)]));
const breaches = [...importsByFile].flatMap(([file, imports]) => breachesOf(file, imports));
const needs = needsOf(importsByFile);
const circle = findCircle(needs);
if (circle) breaches.push(describeCircle(circle, needs));
const serverNeeds = needsOnServer();
const serverCircle = findCircle(serverNeeds);
if (serverCircle) breaches.push(describeCircle(serverCircle, serverNeeds));
for (const [feature, file] of serverNeeds.get('shared') ?? []) {
  breaches.push(`sandbox/${file} may not import ${feature}: all features share it`);
}
breaches.push(...unusedExports());

if (breaches.length) console.error(breaches.join('\n'));
console.log(`layers: ${files.length} files, ${breaches.length} breaches`);
process.exit(breaches.length ? 1 : 0);
