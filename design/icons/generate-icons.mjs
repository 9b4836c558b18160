import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { shortenPath } from './shorten-path.mjs';

const root = join(dirname(fileURLToPath(import.meta.url)), '../..');
const target = 'src/platform/look/generated/icons.ts';

/** Where icons are named: the table of words and the designs. */
const sources = ['src/platform/look/naming', 'ui', 'test/screens'];

/**
 * Copies the outlines of the icons in use from the icon package, which holds more than four thousand, into
 * a module of the client. Gives the module's path when anything changed in it.
 */
export function generateIcons() {
  const { icons } = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json');
  const lines = [...wordsInUse()]
    .filter(word => Object.hasOwn(icons, word))
    .sort()
    .map(name => `  '${name}': '${shortenPath(outlineOf(icons[name].body))}',`);
  const module = [
    '// Outlines from game-icons.net (CC BY 3.0), in a box of 512 × 512. Written by design/icons.',
    'export const icons: Readonly<Record<string, string>> = {',
    ...lines,
    '};',
    '',
  ].join('\n');
  const path = join(root, target);
  if (existsSync(path) && readFileSync(path, 'utf8') === module) return [];
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, module);
  return [target];
}

const outlineOf = body => body.match(/ d="([^"]+)"/)[1];

/** Every word within quotes: an icon may be named together with its colour, as in `'cog silk'`. */
function wordsInUse() {
  const words = new Set();
  for (const folder of sources) {
    if (!existsSync(join(root, folder))) continue;
    for (const file of readdirSync(join(root, folder), { recursive: true })) {
      if (!file.endsWith('.ts')) continue;
      const code = readFileSync(join(root, folder, file), 'utf8');
      for (const [, text] of code.matchAll(/'([a-z][a-z0-9 -]+)'/g)) {
        for (const word of text.split(' ')) words.add(word);
      }
    }
  }
  return words;
}
