import { defineConfig, type Plugin } from 'vite';
import { heads } from './design/drawings/heads-plugin.ts';
import { drawings } from './design/drawings/plugin.ts';
import { designs } from './design/plugin.ts';
import { sandbox } from './sandbox/plugin.ts';
import { generate } from './tools/generate.mjs';
import { inParts } from './tools/parts.ts';
import { tables } from './tools/ref/plugin.ts';

await generate();

/** PixiJS registers its loader for sheets of pictures, which nobody uses, wherever it is imported. */
const withoutSpritesheets: Plugin = {
  name: 'without-spritesheets',
  apply: 'build',
  load: id => (id.endsWith('/pixi.js/lib/spritesheet/init.mjs') ? '' : undefined),
};

export default defineConfig({
  // The build runs from any folder of a web server, or of a shell that serves it like one.
  base: './',
  publicDir: false,
  plugins: [designs(), drawings(), heads(), tables(), sandbox(), inParts(), withoutSpritesheets],
  // The application itself is the largest download: its controllers and screens need each other.
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1800,
    license: { fileName: 'licences.md' },
    // Registries and logs call classes by their names.
    rolldownOptions: { output: { keepNames: true } },
  },
});
