import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '../..');
const target = 'src/platform/look/generated/fonts';

/** The fonts with Chinese characters; that of the digits is small as it is. */
const fontFiles = {
  sans500: '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff2',
  sans700: '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2',
  serif900: '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-900-normal.woff2',
  brush400: '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
};

/** Where the game's own texts stand. */
const sources = ['index.html', 'ref', 'sandbox', 'src', 'ui'];

/** Where those stand that players read until they have logged in. */
const firstSources = [
  ...['index.html', 'src/main', 'src/app/start', 'src/app/state', 'src/app/net'],
  ...['src/app/game/login', 'src/app/game/tip', 'ui/登录', 'ui/提示', 'ui/服务器选择'],
];

/** The brush letters nothing before the login. */
const laterFont = 'brush400';

/**
 * Cuts the fonts to the characters that the game itself writes, a quarter of what they weigh, and those once more to
 * what is read before the login. Gives the files that it wrote. Fonts that hold more than is needed stay as they are.
 */
export async function generateFonts() {
  const characters = join(root, target, 'characters.txt');
  const held = existsSync(characters) ? new Set(readFileSync(characters, 'utf8')) : new Set();
  const needed = charactersIn(sources);
  const isComplete = partsOf(needed).every(({ path }) => existsSync(join(root, path)));
  if (isComplete && [...needed].every(character => held.has(character))) return [];

  const { default: subsetFont } = await import('subset-font');
  const require = createRequire(import.meta.url);
  mkdirSync(join(root, target), { recursive: true });
  const files = partsOf(needed).map(async ({ path, file, text }) => {
    const whole = readFileSync(require.resolve(file));
    write(join(root, path), await subsetFont(whole, text, { targetFormat: 'woff2' }));
    return path;
  });
  const written = await Promise.all(files);
  // Written last: it says that all of them are there.
  write(characters, [...needed].join(''));
  return written;
}

/** The files to write, each with the font that it is cut from and its characters. */
function partsOf(needed) {
  const first = charactersIn(firstSources);
  const rest = [...needed].filter(character => !first.has(character));
  return Object.entries(fontFiles).flatMap(([family, file]) => {
    const parts =
      family === laterFont
        ? { [family]: [...needed] }
        : { [`${family}-first`]: [...first], [`${family}-rest`]: rest };
    return Object.entries(parts).map(([name, part]) => {
      return { path: `${target}/${name}.woff2`, file, text: part.sort().join('') };
    });
  });
}

/** In one step: another process may read it meanwhile. */
function write(path, content) {
  const whole = `${path}.${process.pid}`;
  writeFileSync(whole, content);
  renameSync(whole, path);
}

function charactersIn(sources) {
  const found = new Set();
  for (let code = 0x20; code < 0x7f; code++) found.add(String.fromCharCode(code));
  for (const source of sources) {
    const path = join(root, source);
    const files = source.includes('.')
      ? [path]
      : readdirSync(path, { recursive: true }).map(file => join(path, file));
    for (const file of files) {
      if (!/\.(ts|html)$/.test(file) || file.includes('generated')) continue;
      for (const character of readFileSync(file, 'utf8')) if (character > '\x7f') found.add(character);
    }
  }
  return found;
}
