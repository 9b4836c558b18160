// Finds exports that are neither imported nor found by name.
import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { filesBelow } from './files-below.mjs';

const { imports: aliases } = createRequire(import.meta.url)('../package.json');

const folders = ['src', 'sandbox', 'ref', 'design', 'ui', 'test', 'tools'];
const configurations = ['vite.config.ts', 'vitest.config.ts'];

const exportPattern =
  /^export (?:async )?(?:abstract )?(?:function\*?|const|let|class|enum) (?:(\w+)|[{[]([^}\]]*)[}\]])/gm;
const importPattern = /\b(?:import|export)\s+(?:type\s+)?([^;'"]*?)\s*\bfrom\s*'([.#][^']*)'/g;
const dynamicPattern = /\bimport\(\s*'([.#][^']*)'\s*\)/g;
/** Paths of files that tools run directly. */
const pathPattern = /'((?:design|test|tools|src)\/[^']*\.ts)'/g;

/** Exports that are found by name instead of imported, by file. */
const foundByName = [
  [/^sandbox\/.*\/handlers[^/]*\.ts$/, keysIn('sandbox/core/rules.ts', 'const emptyRules: Parts = ')],
  [/^src\/.*\/goods\.ts$/, keysIn('src/app/widgets/goods/goods-kind.ts', 'export interface GoodsFile ')],
  [/^src\/.*\/entry-[^/]*\.ts$/, /^badges$/],
  [/^src\/app\/ref\/rows\//, /^rules$/],
  [/^ref\/[^/]*\.ts$/, /^(columns|privileges)$/],
  [/^src\/(app|features)\/.*\/(ctrl-[^/]*|index)\.ts$/, /^C?Ctrl/],
  [/^src\/(app|features)\/.*\/model-[^/]*\.ts$/, /^Model/],
  [/^src\/(app|features)\/.*\/view-[^/]*\.ts$/, /^View/],
  [/^src\/app\/game\/sdk\/channels\//, /^adapters$|^[A-Z]/],
  [/^src\/platform\/look\/styles\//, /./],
  // The protocol's names, whether or not the client uses them.
  [/^src\/(app\/generated|app\/enum|engine)\//, /^[A-Z]|^silkRankSubType$/],
];

/** Returns a pattern with the top-level keys of an object or interface. */
function keysIn(file, start) {
  const [, after] = readFileSync(file, 'utf8').split(start);
  const keys = after.slice(0, after.indexOf('\n}')).matchAll(/^ {2}(\w+)\??:/gm);
  return new RegExp(`^(${Array.from(keys, ([, key]) => key).join('|')})$`);
}

export function unusedExports() {
  const files = folders
    .flatMap(folder => filesBelow(folder).map(name => `${folder}/${name}`))
    .filter(file => /\.m?[tj]s$/.test(file) && !/\.d\.m?ts$/.test(file));
  const codes = new Map([...files, ...configurations].map(file => [file, readFileSync(file, 'utf8')]));
  const used = new Set([...codes].flatMap(([file, code]) => usedBy(file, code)));
  return files.flatMap(file => {
    if (used.has(file) || file.endsWith('.test.ts')) return [];
    const known = foundByName.filter(([files]) => files.test(file)).map(([, names]) => names);
    const isUsed = name => used.has(`${file} ${name}`) || known.some(names => names.test(name));
    return exportsOf(codes.get(file))
      .filter(names => !names.some(isUsed))
      .map(names => `${file}: nobody imports ${names.join(', ')}, and nothing finds it by its name`);
  });
}

/** Returns what a file imports: "file name", or only the file if all its exports count as used. */
function usedBy(file, code) {
  const used = Array.from(code.matchAll(dynamicPattern), ([, specifier]) => resolve(file, specifier));
  if (file.startsWith('tools/')) used.push(...Array.from(code.matchAll(pathPattern), ([, path]) => path));
  for (const [, list, specifier] of code.matchAll(importPattern)) {
    const target = resolve(file, specifier);
    if (list.includes('*')) used.push(target);
    for (const [name] of namesIn(list.replace(/^[^{]*\{|\}[^}]*$/g, ''))) used.push(`${target} ${name}`);
  }
  return used;
}

/** Returns the names of each exported declaration. Destructuring has several. */
function exportsOf(code) {
  return Array.from(code.matchAll(exportPattern), ([, name, list]) =>
    name ? [name] : namesIn(list).map(names => names.at(-1)),
  );
}

/** Parses a list such as `type Row, rows as lines` into pairs of original and local name. */
function namesIn(list) {
  return list
    .split(',')
    .map(part =>
      part
        .replace(/^\s*type\s/, '')
        .trim()
        .split(/\s+as\s+|\s*[:=]\s*/),
    )
    .filter(([name]) => name);
}

function resolve(file, specifier) {
  const path = specifier.startsWith('#') ? fromAlias(specifier) : join(dirname(file), specifier);
  return [path, `${path}.ts`, `${path}/index.ts`].find(each => /\.\w+$/.test(each) && existsSync(each));
}

function fromAlias(id) {
  if (aliases[id]) return aliases[id].slice('./'.length);
  const pattern = Object.keys(aliases).find(key => key.endsWith('*') && id.startsWith(key.slice(0, -1)));
  return aliases[pattern].slice('./'.length).replace('*', id.slice(pattern.length - 1));
}
