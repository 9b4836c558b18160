import { createRequire } from 'node:module';
import { join } from 'node:path';
import { defineConfig } from 'vitest/config';
import { designs } from './design/plugin.ts';
import { tables } from './tools/ref/plugin.ts';

const require = createRequire(import.meta.url);

export default defineConfig({
  plugins: [designs(), tables()],
  resolve: {
    // One file in place of eight hundred: every test file starts a quarter of a second sooner.
    alias: { 'pixi.js': join(require.resolve('pixi.js'), '../../dist/pixi.mjs') },
  },
  test: {
    silent: 'passed-only',
    // The process that hands out the modules is idle once all of them are translated.
    maxWorkers: '100%',
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          environment: 'node',
          // Modules reach threads quicker than processes: a seventh less work in all.
          pool: 'threads',
          // Tests that start the whole client take their time on a busy machine.
          testTimeout: 20_000,
          hookTimeout: 20_000,
          setupFiles: ['test/headless/setup.ts'],
          include: ['{src,design,sandbox,ref,tools}/**/*.test.ts', 'test/{,designs/}*.test.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          environment: 'node',
          include: ['test/flows/**/*.test.ts'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
