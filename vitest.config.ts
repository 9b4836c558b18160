import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { designs } from './design/plugin.ts';
import { builtModules, pixiInOneFile, testsThatReplaceModules } from './tools/built-modules.ts';
import { tables } from './tools/ref/plugin.ts';

/**
 * Until it has timed them, vitest begins with the largest files. Those that open all designs are small and take longest.
 * Files that need a process of their own come before all: later each would end one that others share.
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

/** Written out here: `extends` would read this file anew for each project, which takes longer than most tests. */
const shared = {
  plugins: [designs(), tables()],
  resolve: { alias: pixiInOneFile },
};

const testDefaults = {
  environment: 'node',
  // A busy machine takes ten times as long. What comes never is told earlier, by who waits for it.
  testTimeout: 300_000,
  hookTimeout: 300_000,
  expect: { poll: { timeout: 60_000, interval: 5 } },
} as const;

const unit = {
  ...testDefaults,
  // Threads leave the memory of each file with the process: 18 GB in the end, in place of 3.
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
          // A process runs many files, each with modules of its own: see tools/fresh-modules.mjs.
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
