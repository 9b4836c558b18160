import { defineConfig } from 'vite';
import { designs } from './design/plugin.ts';

export default defineConfig({
  // The build runs from any folder: a web server's, a mini-game's, a native shell's.
  base: './',
  publicDir: false,
  plugins: [designs()],
  build: { target: 'es2022' },
});
