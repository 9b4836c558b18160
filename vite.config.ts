import { defineConfig } from 'vite';

export default defineConfig({
  // The build runs from any folder: a web server's, a mini-game's, a native shell's.
  base: './',
  publicDir: false,
  build: { target: 'es2022' },
});
