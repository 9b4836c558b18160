/*
 * Registers missing font families with the Node canvas on import, unpacking them through
 * `openFont`.
 */
import { createRequire } from 'node:module';
import { GlobalFonts } from '@napi-rs/canvas';
import { fontFiles } from '#platform/look/fonts';
import { openFont } from './open-font';

const require = createRequire(import.meta.url);

for (const [family, file] of Object.entries(fontFiles)) {
  // Fonts are shared by all threads of a process.
  if (GlobalFonts.has(family)) continue;
  // Takes the `.woff` file next to the `.woff2`, because `openFont` unpacks only WOFF.
  const font = openFont(require.resolve(file.replace('.woff2', '.woff')));
  if (!GlobalFonts.registerFromPath(font, family)) throw new Error(`font ${file}`);
}
