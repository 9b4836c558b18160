import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { designs } from './design/plugin.ts';
import { builtModules, pixiInOneFile, testsThatReplaceModules } from './tools/built-modules.ts';
import { generate } from './tools/generate.mjs';
import { tables } from './tools/ref/plugin.ts';

await generate();

/**
 * Runs slow test files first. Files that need their own process come before all others, because later they would end a
 * process that others share. Then those that open all designs: Vitest judges by size, and these are small.
 */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const rank = ({ moduleId, project }: TestSpecification) => {
      if (project.config.isolate) return 0;
      return moduleId.includes('/test/designs/') ? 1 : 2;
    };
    return (await super.sort(files)).sort((one, other) => rank(one) - rank(other));
  }
}

const replacing = testsThatReplaceModules();

/**
 * Repeated for each project, because `extends` would load this file again each time, which takes longer than most
 * tests.
 */
const shared = {
  plugins: [designs(), tables()],
  resolve: { alias: pixiInOneFile },
};

const testDefaults = {
  environment: 'node',
  // High, because a busy machine takes ten times as long. Most waits have lower limits of their own.
  testTimeout: 300_000,
  hookTimeout: 300_000,
  expect: { poll: { timeout: 60_000, interval: 5 } },
} as const;

const unit = {
  ...testDefaults,
  // Processes instead of threads, which don't release the memory of finished files: 3 GB instead of 18 GB.
  pool: 'forks',
  setupFiles: 'test/headless/new-file.ts',
} as const;

export default defineConfig({
  test: {
    silent: 'passed-only',
    sequence: { sequencer: LongestFirst },
    projects: [
      {
        ...shared,
        plugins: [builtModules(), ...shared.plugins],
        test: {
          ...unit,
          name: 'unit',
          include: ['{src,design,sandbox,ref,tools}/**/*.test.ts', 'test/{,designs/}*.test.ts'],
          exclude: replacing,
          // A process runs many files. `tools/fresh-modules.mjs` gives each its own modules.
          isolate: false,
          server: { deps: { external: [/\/tools\/fresh-modules\.mjs/] } },
        },
      },
      {
        ...shared,
        test: { ...unit, name: 'unit-mocks', include: replacing },
      },
      {
        ...shared,
        test: {
          ...testDefaults,
          name: 'browser',
          include: ['test/flows/**/*.test.ts'],
          globalSetup: 'test/flows/setup.ts',
        },
      },
    ],
  },
});
