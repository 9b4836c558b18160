import all500 from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff2?url';
import all700 from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2?url';
import digits900 from '@fontsource/noto-sans-sc/files/noto-sans-sc-latin-900-normal.woff2?url';
import { loadWithRetry } from '../host/load-with-retry';
import { textsOutdated } from '../text/text-density';
import { type FontFamily, weightOf } from './fonts';
import brushNames from './generated/fonts/brush400-first.woff2?url';
import brushRest from './generated/fonts/brush400-rest.woff2?url';
import { firstCharacters } from './generated/fonts/first-characters';
import first500 from './generated/fonts/sans500-first.woff2?url';
import rest500 from './generated/fonts/sans500-rest.woff2?url';
import first700 from './generated/fonts/sans700-first.woff2?url';
import rest700 from './generated/fonts/sans700-rest.woff2?url';
import first900 from './generated/fonts/serif900-first.woff2?url';
import rest900 from './generated/fonts/serif900-rest.woff2?url';

type Addresses = Partial<Record<FontFamily, string>>;

/** URLs of the characters that the game's own texts use: those for the login, and the others. */
const first: Addresses = { sans500: first500, sans700: first700, serif900: first900, digits900 };
const rest: Addresses = { sans700: rest700, sans500: rest500, serif900: rest900 };

/** URLs or bytes of the loaded fonts. */
const loaded = new Set<string | BufferSource>();
/** Chinese characters that the brush font has so far. `undefined` once it is complete. */
let lettered: string | undefined;
let loading: Promise<void> | undefined;
let loadingGame: Promise<void> | undefined;
let loadingLettering: Promise<void> | undefined;
let loadingRest: Promise<void> | undefined;

/**
 * Loads the characters for the login, once. Call it as early as possible and await it before creating the first text.
 */
export function loadFonts(): Promise<void> {
  loading ??= loadFirst();
  return loading;
}

/**
 * Loads the other characters of the game's own texts, once, except for the brush font. Existing texts are drawn again
 * then.
 */
export function loadGameFonts(): Promise<void> {
  loadingGame ??= loadGame();
  return loadingGame;
}

/** Loads the characters of the brush font for titles, heroes and skills, once. */
export function loadLettering(): Promise<void> {
  loadingLettering ??= loadLater({ brush400: brushNames }, firstCharacters.brush400);
  return loadingLettering;
}

/**
 * Loads all remaining characters, once: rare ones of the brush font, and those that only players' texts use. They are
 * four times as many as the others.
 */
export function loadAllCharacters(): Promise<void> {
  loadingRest ??= loadLater({ brush400: brushRest, sans500: all500, sans700: all700 });
  return loadingRest;
}

/**
 * Whether a character of the brush font is still loading. Its space stays empty until then, because no system font is
 * similar. The other fonts have similar substitutes.
 */
export function isCharacterLoading(family: FontFamily, character: string): boolean {
  const isChinese = character >= '一' && character <= '龥';
  return family === 'brush400' && isChinese && lettered?.includes(character) === false;
}

async function loadGame(): Promise<void> {
  // Retries those that failed due to a lost connection.
  await loadEach(first);
  // One after another, because parallel downloads would all be late and slow down the files that the player needs.
  for (const [family, address] of Object.entries(rest)) await loadLater({ [family]: address });
  await loadRareCharacters().catch(error => console.warn('The rare characters did not load', error));
}

/** Loads characters of some names that the font packages lack. */
async function loadRareCharacters(): Promise<void> {
  const { rareCharacters } = await import('./generated/fonts/rare-characters');
  const fonts = rareCharacters as [FontFamily, string][];
  // Bytes instead of `data:` URLs, which a strict content security policy forbids for fonts.
  const bytesOf = (font: string) => Uint8Array.from(atob(font), byte => byte.charCodeAt(0));
  await Promise.all(fonts.map(([family, font]) => loadFont(family, bytesOf(font))));
  textsOutdated.raise();
}

function loadFirst(): Promise<void> {
  if (canLoad()) lettered = '';
  return loadEach(first);
}

/** @param held - all Chinese characters that the brush font has afterwards, unless it is complete */
async function loadLater(addresses: Addresses, held?: string): Promise<void> {
  await loadEach(addresses);
  if (addresses.brush400) lettered = held;
  textsOutdated.raise();
}

async function loadEach(addresses: Addresses): Promise<void> {
  const fonts = Object.entries(addresses) as [FontFamily, string][];
  await Promise.all(fonts.map(([family, address]) => loadFont(family, address)));
}

/** False in Node, where tests and pictures use the fonts of their canvas. */
function canLoad(): boolean {
  return typeof FontFace !== 'undefined';
}

/** Loads a font. If that fails, a system font is used instead. */
async function loadFont(family: FontFamily, font: string | BufferSource): Promise<void> {
  if (!canLoad() || loaded.has(font)) return;
  const source = typeof font === 'string' ? `url("${font}")` : font;
  try {
    document.fonts.add(
      await loadWithRetry(
        () => new FontFace(family, source, { weight: weightOf(family) }).load(),
        [500, 2000],
      ),
    );
    loaded.add(font);
  } catch (error) {
    console.warn(`The font ${family} did not load`, error);
  }
}
