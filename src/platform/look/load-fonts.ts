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

/** The characters that the game itself writes: those that the login shows, and the others. */
const first: Addresses = { sans500: first500, sans700: first700, serif900: first900, digits900 };
const rest: Addresses = { sans700: rest700, sans500: rest500, serif900: rest900 };

/** The addresses or bytes of the fonts that are here. */
const loaded = new Set<string | BufferSource>();
/** The Chinese characters that the brush has, while others are still to come. */
let lettered: string | undefined;
let loading: Promise<void> | undefined;
let loadingGame: Promise<void> | undefined;
let loadingLettering: Promise<void> | undefined;
let loadingRest: Promise<void> | undefined;

/**
 * Loads the characters that the login shows, however often it is called: to be called as early as can be, and awaited
 * before the first text is made.
 */
export function loadFonts(): Promise<void> {
  loading ??= loadFirst();
  return loading;
}

/**
 * Loads what else the game itself writes with, however often it is called, but for lettered names. Texts that show those
 * characters already are drawn anew when they are there.
 */
export function loadGameFonts(): Promise<void> {
  loadingGame ??= loadGame();
  return loadingGame;
}

/** Loads the brush font as far as titles, heroes and skills need it, however often it is called. */
export function loadLettering(): Promise<void> {
  loadingLettering ??= loadLater({ brush400: brushNames }, firstCharacters.brush400);
  return loadingLettering;
}

/**
 * Loads all other characters, however often it is called: those that are seldom lettered, and what only players write. They
 * are four times as many.
 */
export function loadAllCharacters(): Promise<void> {
  loadingRest ??= loadLater({ brush400: brushRest, sans500: all500, sans700: all700 });
  return loadingRest;
}

/**
 * Whether the brush will have a character in a moment. Until then its place stays empty: no font of the machine comes near
 * it. Where others lack a character, the machine's serve meanwhile, and hardly differ.
 */
export function isOnItsWay(family: FontFamily, character: string): boolean {
  const isChinese = character >= '一' && character <= '龥';
  return family === 'brush400' && isChinese && lettered?.includes(character) === false;
}

async function loadGame(): Promise<void> {
  // A lost line may have kept the first ones away.
  await loadEach(first);
  // Side by side they would all come late, and leave no room for what the player asks for.
  for (const [family, address] of Object.entries(rest)) await loadLater({ [family]: address });
  await loadRareCharacters().catch(error => console.warn('The rare characters did not load', error));
}

/** Some of the game's names have characters that the whole-set files lack. */
async function loadRareCharacters(): Promise<void> {
  const { rareCharacters } = await import('./generated/fonts/rare-characters');
  const fonts = rareCharacters as [FontFamily, string][];
  // A strict content security policy takes no `data:` addresses for fonts.
  const bytesOf = (font: string) => Uint8Array.from(atob(font), byte => byte.charCodeAt(0));
  await Promise.all(fonts.map(([family, font]) => loadFont(family, bytesOf(font))));
  textsOutdated.raise();
}

function loadFirst(): Promise<void> {
  if (canLoad()) lettered = '';
  return loadEach(first);
}

/** @param held - all Chinese characters that the brush has then, where there will be more */
async function loadLater(addresses: Addresses, held?: string): Promise<void> {
  await loadEach(addresses);
  if (addresses.brush400) lettered = held;
  textsOutdated.raise();
}

async function loadEach(addresses: Addresses): Promise<void> {
  const fonts = Object.entries(addresses) as [FontFamily, string][];
  await Promise.all(fonts.map(([family, address]) => loadFont(family, address)));
}

/** Tests and pictures of screens have the fonts of their canvas. */
function canLoad(): boolean {
  return typeof FontFace !== 'undefined';
}

/** A font that does not arrive is replaced by the machine's: the game goes on. */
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
