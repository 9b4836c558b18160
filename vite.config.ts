import { defineConfig } from 'vite';
import { heads } from './design/drawings/heads-plugin.ts';
import { drawings } from './design/drawings/plugin.ts';
import { designs } from './design/plugin.ts';
import { sandbox } from './sandbox/plugin.ts';
import { generate } from './tools/generate.mjs';
import { tables } from './tools/ref/plugin.ts';

await generate();

export default defineConfig({
  // The build runs from any folder: a web server's, a mini-game's, a native shell's.
  base: './',
  publicDir: false,
  plugins: [designs(), drawings(), heads(), tables(), sandbox()],
  // The application itself is the largest download: its controllers and screens need each other.
  build: { target: 'es2022', chunkSizeWarningLimit: 1200 },
});
