/*
 * Compares the exact text that glob calls expand to, using the real files of this folder, so a new
 * file that matches a pattern changes the result.
 */
import { fileURLToPath } from 'node:url';
import { expect, it } from 'vitest';
import { expandGlobs } from './expand-globs.mjs';

/**
 * The calls are expanded as if they stood in this file, which is why `./install.mjs` is left out
 * of the third case.
 */
const file = fileURLToPath(new URL('./install.mjs', import.meta.url));

it.each([
  ["import.meta.glob('./expand-*.mjs')", `({ "./expand-globs.mjs": () => import("./expand-globs.mjs") })`],
  [
    "import.meta.glob('../tools/**/install.mjs')",
    '({ "../tools/install.mjs": () => import("../tools/install.mjs") })',
  ],
  ["import.meta.glob(['./{install,layers}.mjs', '!./la*'], { eager: true })", '({  })'],
  [
    "import.meta.glob('./layers.*', { eager: true, import: 'default' })",
    'import { default as glob0 } from "./layers.mjs"; ({ "./layers.mjs": glob0 })',
  ],
])('%s', (code, expanded) => {
  expect(expandGlobs(code, file)).toBe(expanded);
});
