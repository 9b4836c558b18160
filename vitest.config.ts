import { createRequire } from 'node:module';
import { join } from 'node:path';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { designs } from './design/plugin.ts';
import { tables } from './tools/ref/plugin.ts';

const require = createRequire(import.meta.url);

/** Until it has timed them, vitest begins with the largest files. Those that open all designs are small and take longest. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const isLong = ({ moduleId }: TestSpecification) => moduleId.includes('/test/designs/');
    const sorted = await super.sort(files);
    return [...sorted.filter(isLong), ...sorted.filter(file => !isLong(file))];
  }
}

export default defineConfig({
  plugins: [designs(), tables()],
  resolve: {
    // One file in place of eight hundred: every test file starts a quarter of a second sooner.
    alias: { 'pixi.js': join(require.resolve('pixi.js'), '../../dist/pixi.mjs') },
  },
  test: {
    silent: 'passed-only',
    sequence: { sequencer: LongestFirst },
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
          // A busy machine takes ten times as long. What comes never is told earlier, by who waits for it.
          testTimeout: 120_000,
          hookTimeout: 120_000,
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
          testTimeout: 300_000,
          hookTimeout: 300_000,
        },
      },
    ],
  },
});
