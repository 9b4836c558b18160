// Checks who imports whom under src/: every layer only those before it, and features nobody who needs them.
import { readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, relative, sep } from 'node:path';

const layers = ['platform', 'main', 'engine', 'framework', 'libutil', 'protobuf', 'app', 'features'];
/** What all features of `app` stand on. It reaches them through `DI`. */
const ground = ['base', 'controller', 'enum', 'generated', 'net', 'ref', 'unit-ani', 'utils', 'widgets'];
const root = 'src';
const importPattern =
  /\b(?:(?:import|export)\s+(type\b)?([^;'"]*?)\bfrom|import)\s*\(?\s*['"]([.#][^'"]+)['"]/g;

/** The path below src/ that an import leads to; nothing when it leaves src/. */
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

const breaches = [];
/** Which features of `app` need which others, and a file that shows it. */
const needs = new Map();
let files = 0;
for (const file of readdirSync(root, { recursive: true })) {
  const [layer, folder, feature] = file.split(sep);
  // Files directly under src/ put the layers together and may import all of them; tests may, too.
  if (!file.endsWith('.ts') || file.endsWith('.test.ts') || !layers.includes(layer)) continue;
  files++;
  for (const [, type, names, specifier] of readFileSync(join(root, file), 'utf8').matchAll(importPattern)) {
    const to = target(file, specifier);
    const refuse = reason => breaches.push(`src/${file} may not import ${specifier}: ${reason}`);
    if (!to || !layers.includes(to[0])) refuse('it lies outside the client');
    else if (layers.indexOf(to[0]) > layers.indexOf(layer)) refuse(`${layer} comes before ${to[0]}`);
    else if (layer === 'features' && to[0] === 'features' && to[1] !== folder)
      refuse('features know no others');
    if (!to || isOnlyTypes(type, names)) continue;
    const comesWithApp = /^(model-|badges|battle-|contest-|entry-|formation-|jumps|screens)/;
    if (layer === 'features' && to[0] === 'features' && comesWithApp.test(to.at(-1))) {
      if (!comesWithApp.test(basename(file)))
        refuse('screens reach models through DI, or the build gets more pieces');
    }
    if (layer !== 'app' || to[0] !== 'app' || to[1] !== 'game') continue;
    if (ground.includes(folder)) refuse('features stand on it');
    if (folder === 'game' && to[2] !== feature) {
      if (!needs.has(feature)) needs.set(feature, new Map());
      needs.get(feature).set(to[2], file);
    }
  }
}

/** Features that need each other, on whatever way, can't be understood alone. */
function findCircle(feature, way = []) {
  const start = way.indexOf(feature);
  if (start >= 0) return way.slice(start);
  for (const needed of needs.get(feature)?.keys() ?? []) {
    const circle = findCircle(needed, [...way, feature]);
    if (circle) return circle;
  }
  needs.delete(feature);
  return undefined;
}
for (const feature of [...needs.keys()]) {
  const circle = findCircle(feature);
  if (!circle) continue;
  const steps = circle.map((from, index) => needs.get(from).get(circle[(index + 1) % circle.length]));
  breaches.push(`features import each other: ${circle.join(' → ')} → ${circle[0]}, in ${steps.join(', ')}`);
  break;
}

if (breaches.length) console.error(breaches.join('\n'));
console.log(`layers: ${files} files, ${breaches.length} breaches`);
process.exit(breaches.length ? 1 : 0);
