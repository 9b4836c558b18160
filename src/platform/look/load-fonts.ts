import all500 from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff2?url';
import all700 from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2?url';
import digits900 from '@fontsource/noto-sans-sc/files/noto-sans-sc-latin-900-normal.woff2?url';
import { loadPatiently } from '../host/load-patiently';
import { textsOutdated } from '../text/text-density';
import type { FontFamily } from './fonts';
import brush400 from './generated/fonts/brush400.woff2?url';
import sans500 from './generated/fonts/sans500.woff2?url';
import sans700 from './generated/fonts/sans700.woff2?url';
import serif900 from './generated/fonts/serif900.woff2?url';

/** The fonts with the characters that the game itself writes. */
const addresses: Record<FontFamily, string> = { sans500, sans700, serif900, digits900, brush400 };

const common = ['sans500', 'sans700', 'serif900', 'digits900'] as const;

let loading: Promise<unknown> | undefined;
let loadingBrush: Promise<void> | undefined;
let loadingRest: Promise<void> | undefined;

/**
 * Loads the fonts that nearly every screen needs, however often it is called. They are the largest part of the start:
 * to be called as early as can be, and awaited before the first text is made.
 */
export async function loadFonts(): Promise<void> {
  loading ??= Promise.all(common.map(family => loadFont(family)));
  await loading;
}

/**
 * Loads the large font of lettered names, however often it is called. Texts that show it already are drawn anew when it
 * is there.
 */
export function loadBrushFont(): Promise<void> {
  loadingBrush ??= loadFont('brush400').then(() => textsOutdated.raise());
  return loadingBrush;
}

/** Loads all other characters, for what players write, however often it is called. They are four times as many. */
export function loadAllCharacters(): Promise<void> {
  loadingRest ??= Promise.all([loadFont('sans500', all500), loadFont('sans700', all700)]).then(() =>
    textsOutdated.raise(),
  );
  return loadingRest;
}

/** A font that does not arrive is replaced by the machine's: the game goes on. */
async function loadFont(family: FontFamily, address = addresses[family]): Promise<void> {
  if (typeof FontFace === 'undefined') return;
  try {
    document.fonts.add(
      await loadPatiently(() => new FontFace(family, `url("${address}")`).load(), [500, 2000]),
    );
  } catch (error) {
    console.warn(`The font ${family} did not load`, error);
  }
}
