// Checks that every file under src/ imports only its own layer and those before it.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';

const layers = ['platform', 'main', 'engine', 'framework', 'libutil', 'protobuf', 'app', 'features'];
const root = 'src';
const importPattern = /(?:\bfrom|\bimport)\s*\(?\s*['"]([.#][^'"]+)['"]/g;

/** The path below src/ that an import leads to; nothing when it leaves src/. */
function target(file, specifier) {
  if (specifier.startsWith('#')) return specifier.slice(1).split('/');
  const path = relative(root, join(root, dirname(file), specifier));
  return path.startsWith('..') ? undefined : path.split(sep);
}

const breaches = [];
let files = 0;
for (const file of readdirSync(root, { recursive: true })) {
  const [layer, feature] = file.split(sep);
  // Files directly under src/ put the layers together and may import all of them; tests may, too.
  if (!file.endsWith('.ts') || file.endsWith('.test.ts') || !layers.includes(layer)) continue;
  files++;
  for (const [, specifier] of readFileSync(join(root, file), 'utf8').matchAll(importPattern)) {
    const to = target(file, specifier);
    const later = !to || layers.indexOf(to[0]) > layers.indexOf(layer) || !layers.includes(to[0]);
    const otherFeature = layer === 'features' && to?.[0] === 'features' && to[1] !== feature;
    if (later || otherFeature) breaches.push(`src/${file} may not import ${specifier}`);
  }
}
if (breaches.length) console.error(breaches.join('\n'));
console.log(`layers: ${files} files, ${breaches.length} breaches`);
process.exit(breaches.length ? 1 : 0);
