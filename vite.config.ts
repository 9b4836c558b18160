import { defineConfig, type Plugin } from 'vite';
import { heads } from './design/drawings/heads-plugin.ts';
import { drawings } from './design/drawings/plugin.ts';
import { designs } from './design/plugin.ts';
import { sandbox } from './sandbox/plugin.ts';
import { generate } from './tools/generate.mjs';
import { inParts } from './tools/parts.ts';
import { tables } from './tools/ref/plugin.ts';

await generate();

/** PixiJS registers its loader for sheets of pictures wherever it is imported, and every shape can read SVG. Nobody uses them. */
const withoutUnused: Plugin = {
  name: 'without-unused',
  apply: 'build',
  load(id) {
    if (id.endsWith('/pixi.js/lib/spritesheet/init.mjs')) return '';
    return id.endsWith('/graphics/shared/svg/SVGParser.mjs') ? 'export function SVGParser() {}' : undefined;
  },
};

export default defineConfig({
  // The build runs from any folder of a web server, or of a shell that serves it like one.
  base: './',
  publicDir: false,
  plugins: [designs(), drawings(), heads(), tables(), sandbox(), inParts(), withoutUnused],
  // Made ready while the browser opens.
  server: { warmup: { clientFiles: ['src/start.ts', 'src/*/module-main-*.ts', 'src/app/game-modules.ts'] } },
  // The application itself is the largest download: its controllers and screens need each other.
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1800,
    license: { fileName: 'licences.md' },
    // Registries and logs call classes by their names.
    rolldownOptions: { output: { keepNames: true } },
  },
});
