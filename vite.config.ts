import { defineConfig, type Plugin } from 'vite';
import { heads } from './design/drawings/heads-plugin.ts';
import { drawings } from './design/drawings/plugin.ts';
import { designs } from './design/plugin.ts';
import { sandbox } from './sandbox/plugin.ts';
import { generate } from './tools/generate.mjs';
import { inParts } from './tools/parts.ts';
import { tables } from './tools/ref/plugin.ts';

await generate();

/**
 * Removes two parts of PixiJS that the client doesn't use but that are always imported: the spritesheet loader and the
 * SVG parser.
 */
const withoutUnused: Plugin = {
  name: 'without-unused',
  apply: 'build',
  load(id) {
    if (id.endsWith('/pixi.js/lib/spritesheet/init.mjs')) return '';
    return id.endsWith('/graphics/shared/svg/SVGParser.mjs') ? 'export function SVGParser() {}' : undefined;
  },
};

export default defineConfig({
  // Relative addresses, so that the build runs from any folder of a web server or native shell.
  base: './',
  publicDir: false,
  plugins: [designs(), drawings(), heads(), tables(), sandbox(), inParts(), withoutUnused],
  // Compile these while the browser opens.
  server: { warmup: { clientFiles: ['src/start.ts', 'src/*/module-main-*.ts', 'src/app/game-modules.ts'] } },
  // The largest file is the application itself: its controllers and screens import each other.
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1800,
    license: { fileName: 'licences.md' },
    // Registries and logs use class names.
    rolldownOptions: { output: { keepNames: true } },
  },
});
