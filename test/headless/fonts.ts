import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { GlobalFonts } from '@napi-rs/canvas';
import { fontFiles } from '#platform/look/fonts';

const require = createRequire(import.meta.url);

for (const [family, file] of Object.entries(fontFiles)) {
  if (!GlobalFonts.register(readFileSync(require.resolve(file)), family)) throw new Error(`font ${file}`);
}
