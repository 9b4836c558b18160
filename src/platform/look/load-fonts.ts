import all500 from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff2?url';
import all700 from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2?url';
import digits900 from '@fontsource/noto-sans-sc/files/noto-sans-sc-latin-900-normal.woff2?url';
import { loadPatiently } from '../host/load-patiently';
import { textsOutdated } from '../text/text-density';
import type { FontFamily } from './fonts';
import brush400 from './generated/fonts/brush400.woff2?url';
import first500 from './generated/fonts/sans500-first.woff2?url';
import rest500 from './generated/fonts/sans500-rest.woff2?url';
import first700 from './generated/fonts/sans700-first.woff2?url';
import rest700 from './generated/fonts/sans700-rest.woff2?url';
import first900 from './generated/fonts/serif900-first.woff2?url';
import rest900 from './generated/fonts/serif900-rest.woff2?url';

type Addresses = Partial<Record<FontFamily, string>>;

/** The characters that the game itself writes: before the login, and after it. */
const first: Addresses = { sans500: first500, sans700: first700, serif900: first900, digits900 };
const rest: Addresses = { sans500: rest500, sans700: rest700, serif900: rest900 };

/** The addresses of the fonts that are here. */
const loaded = new Set<string>();
let loading: Promise<void> | undefined;
let loadingGame: Promise<void> | undefined;
let loadingRest: Promise<void> | undefined;

/**
 * Loads the characters that are read before the login, however often it is called: to be called as early as can be, and
 * awaited before the first text is made.
 */
export function loadFonts(): Promise<void> {
  loading ??= loadEach(first);
  return loading;
}

/**
 * Loads what else the game itself writes with, however often it is called: first the other characters, then the large
 * font of lettered names. Texts that show them already are drawn anew when they are there.
 */
export function loadGameFonts(): Promise<void> {
  // A lost line may have kept the first ones away.
  loadingGame ??= Promise.all([loadEach(first), loadLater(rest)]).then(() => loadLater({ brush400 }));
  return loadingGame;
}

/** Loads all other characters, for what players write, however often it is called. They are four times as many. */
export function loadAllCharacters(): Promise<void> {
  loadingRest ??= loadLater({ sans500: all500, sans700: all700 });
  return loadingRest;
}

async function loadLater(addresses: Addresses): Promise<void> {
  await loadEach(addresses);
  textsOutdated.raise();
}

async function loadEach(addresses: Addresses): Promise<void> {
  const fonts = Object.entries(addresses) as [FontFamily, string][];
  await Promise.all(fonts.map(([family, address]) => loadFont(family, address)));
}

/** A font that does not arrive is replaced by the machine's: the game goes on. */
async function loadFont(family: FontFamily, address: string): Promise<void> {
  if (typeof FontFace === 'undefined' || loaded.has(address)) return;
  try {
    document.fonts.add(
      await loadPatiently(() => new FontFace(family, `url("${address}")`).load(), [500, 2000]),
    );
    loaded.add(address);
  } catch (error) {
    console.warn(`The font ${family} did not load`, error);
  }
}
