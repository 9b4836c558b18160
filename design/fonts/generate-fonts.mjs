import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { filesBelow } from '../../tools/files-below.mjs';
import { fontCharacters } from './font-characters.mjs';

const root = join(dirname(fileURLToPath(import.meta.url)), '../..');
const target = 'src/platform/look/generated/fonts';

const ascii = Array.from({ length: 0x7f - 0x20 }, (_, index) => String.fromCharCode(0x20 + index));

/** Files and folders with texts of the game. */
const sources = ['index.html', 'ref', 'sandbox', 'src', 'ui'];
/** Folders in which players may see every character. */
const shown = ['ref', 'sandbox', 'ui'];

/** Styles with lettering. They are drawn once, before anything else. */
const skin = 'src/platform/look/styles';
const login = [
  ...['login.ts', 'login-flow.ts', 'login-account.ts'].map(file => `src/app/game/login/${file}`),
  ...['ui/登录/组件_登录_主界面.ts', 'ui/服务器选择/组件_登录_账号登录.ts', skin],
  // Names of servers.
  'sandbox/core/servers.ts',
  // The message about a lost connection must be readable without further downloads.
  ...['ui/提示/组件_重连失败.ts', 'src/app/host/ask-to-restart.ts'],
];
const titles = ['ui/登录/组件_公告.ts', 'ui/服务器选择', skin];

/**
 * Returns whether a file has names in the brush font: event and skill titles in designs, heroes and skills in tables.
 */
const isLettered = (file, text) =>
  file.startsWith('ui') ? /\btext\.(event|skill)\(/.test(text) : /^ref.hero/.test(file);
const name = /(['"`])([一-龥]{1,4})\1/g;

/** The client measures the font's height with this character, see `src/platform/text/font-metrics.ts`. */
const measured = '国';

/**
 * Fonts with Chinese characters. `first` returns the characters that are loaded first: those of the login, or for the
 * brush font names of heroes, skills and events.
 */
const fonts = {
  sans500: {
    file: '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff2',
    first: () => charactersIn(login),
  },
  sans700: {
    file: '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2',
    first: () => charactersIn(login),
  },
  serif900: {
    file: '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-900-normal.woff2',
    first: () => charactersIn(titles),
  },
  brush400: {
    file: '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
    first: letteredCharacters,
  },
};

/** Generated module with the characters that only the numbered slices of the font packages contain. */
const rareFile = `${target}/rare-characters.ts`;

/**
 * Cuts the fonts to the characters of the game's texts, about a quarter of their size, in two files each: the
 * characters that are needed first, and the rest. Returns the written files. Does nothing if the existing fonts have
 * all characters. Throws if no font has a character of the game's texts.
 */
export async function generateFonts() {
  const needed = neededCharacters();
  const record = join(root, target, 'characters.json');
  const held = existsSync(record) ? JSON.parse(readFileSync(record, 'utf8')) : {};
  const isHeld = ([part, text]) => [...text].every(character => held[part]?.includes(character));
  if (existsSync(join(root, rareFile)) && Object.entries(needed).every(isHeld)) return [];

  const { default: subsetFont } = await import('subset-font');
  const require = createRequire(import.meta.url);
  mkdirSync(join(root, target), { recursive: true });
  const cut = async ([part, text]) => {
    const path = `${target}/${part}.woff2`;
    const whole = readFileSync(require.resolve(fonts[part.split('-')[0]].file));
    write(join(root, path), await subsetFont(whole, text, { targetFormat: 'woff2' }));
    return path;
  };
  const rare = await cutRareCharacters(subsetFont, require);
  const written = await Promise.all(Object.entries(needed).map(cut));
  write(join(root, rareFile), `export const rareCharacters: [string, string][] = ${JSON.stringify(rare)};\n`);
  const brush400 = [...needed['brush400-first']].filter(isChinese).join('');
  write(
    join(root, target, 'first-characters.ts'),
    `export const firstCharacters = ${JSON.stringify({ brush400 })};\n`,
  );
  // Written last: an up-to-date record means that all fonts exist.
  write(record, JSON.stringify(needed));
  return [...written, rareFile];
}

/**
 * Cuts fonts from the numbered slices, with the characters that the main font files lack. Returns pairs of font family
 * and font in base64.
 */
async function cutRareCharacters(subsetFont, require) {
  const needed = [...charactersIn(shown)];
  const cuts = [];
  for (const [family, { file }] of Object.entries(fonts)) {
    const whole = require.resolve(file.replace('.woff2', '.woff'));
    const held = fontCharacters(whole);
    const lacking = new Set(needed.filter(character => !held.has(character)));
    const slice = new RegExp(`-\\d+-${family.slice(-3)}-normal\\.woff$`);
    for (const name of readdirSync(dirname(whole)).filter(name => slice.test(name))) {
      const path = join(dirname(whole), name);
      const inSlice = fontCharacters(path);
      const found = [...lacking].filter(character => inSlice.has(character));
      if (!found.length) continue;
      for (const character of found) lacking.delete(character);
      const font = await subsetFont(readFileSync(path), found.join(''), { targetFormat: 'woff2' });
      cuts.push([family, font.toString('base64')]);
    }
    // Characters that the brush font lacks are drawn in the title font.
    if (lacking.size && family !== 'brush400') {
      throw new Error(`No font has ${[...lacking].join(' ')}. Use other characters in ${shown.join(', ')}.`);
    }
  }
  return cuts;
}

/** Characters of each font file. */
function neededCharacters() {
  const all = [...charactersIn(sources)];
  // Characters other than Chinese ones have different widths in each font. Loading them first keeps texts from moving
  // later.
  const signs = all.filter(character => !isChinese(character));
  const parts = Object.entries(fonts).flatMap(([family, { first }]) => {
    const read = new Set([measured, ...signs, ...first()]);
    return [
      [`${family}-first`, [...read]],
      [`${family}-rest`, all.filter(character => !read.has(character))],
    ];
  });
  return Object.fromEntries(parts.map(([name, part]) => [name, part.sort().join('')]));
}

const isChinese = character => character >= '一' && character <= '龥';

/** Writes a file atomically, since another process may be reading it. */
function write(path, content) {
  const whole = `${path}.${process.pid}`;
  writeFileSync(whole, content);
  renameSync(whole, path);
}

function letteredCharacters() {
  const texts = textsIn(['ref', 'ui']).filter(([file, text]) => isLettered(file, text));
  return texts.flatMap(([, text]) => [...text.matchAll(name)].flatMap(([, , characters]) => [...characters]));
}

function charactersIn(sources) {
  const found = new Set(ascii);
  for (const [, text] of textsIn(sources)) {
    for (const [part] of text.matchAll(/[^\0-\x7f]+/g)) for (const character of part) found.add(character);
  }
  return found;
}

/** Source files with texts, as pairs of path and content. */
function textsIn(sources) {
  const texts = [];
  for (const source of sources) {
    const path = join(root, source);
    const files = source.includes('.') ? [path] : filesBelow(path).map(file => join(path, file));
    for (const file of files) {
      if (!/\.(ts|html)$/.test(file) || /generated|\.test\.|\.example\./.test(file)) continue;
      texts.push([relative(root, file), readFileSync(file, 'utf8')]);
    }
  }
  return texts;
}
