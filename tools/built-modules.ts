import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Alias, build, type Plugin } from 'vite';

const root = fileURLToPath(new URL('..', import.meta.url));
const pixi = 'node_modules/pixi.js/dist/pixi.mjs';

/** Each run has its own: several may go on at once. */
const outputs = join(root, '.cache/modules');
const output = join(outputs, `${process.pid}`);
/** Milliseconds after which no run needs its own any more. */
const longestRun = 3_600_000;

/** For fewer test files the sources are there sooner. */
const worthwhile = 10;

/** PixiJS as one file in place of eight hundred. */
export const pixiInOneFile: Alias[] = [{ find: /^pixi\.js.*/, replacement: join(root, pixi) }];

/**
 * Builds client and server into one script before the first test, and lets tests import their modules from there. One
 * by one, two thousand modules take each test file longer to load than most tests run. They stay the same modules: each
 * runs when it is first imported, anew for every test file, and errors tell its own file and line.
 */
export function builtModules(): Plugin {
  let isWorthwhile: () => boolean;
  let built: Promise<void> | undefined;
  return {
    name: 'built-modules',
    enforce: 'pre',

    configureVitest({ vitest }) {
      // Whoever edits modules while tests run wants to see them at work.
      isWorthwhile = () => !vitest.config.watch && vitest.state.getPaths().length >= worthwhile;
    },

    async resolveId(id, importer) {
      const found = await this.resolve(id, importer);
      if (!found || !isWorthwhile()) return found;
      // A module that cannot be built fails the tests that need it, and no others.
      built ??= buildModules().catch(error => {
        console.error('Tests load the sources one by one, since these cannot be built together:', error);
      });
      await built;
      const file = join(output, relative(root, found.id)).replace(/\.\w+$/, '.cjs');
      return existsSync(file) ? file : found;
    },
  };
}

/** Tests that put something else in a module's place, or load it anew. For them nothing may be built together. */
export function testsThatReplaceModules(): string[] {
  return filesIn('src', 'design', 'sandbox', 'ref', 'tools', 'test').filter(
    file =>
      file.endsWith('.test.ts') && /\bvi\.(mock|resetModules)\(/.test(readFileSync(join(root, file), 'utf8')),
  );
}

async function buildModules(): Promise<void> {
  removeLeftovers();
  process.once('exit', () => rmSync(output, { recursive: true, force: true }));
  // The test client awaits something while it loads, which this form of script cannot.
  const modules = filesIn('src', 'sandbox', 'ref').filter(file =>
    /(?<!\.d|\.test|\/plugin|\/test-client)\.ts$/.test(file),
  );
  await build({
    root,
    logLevel: 'error',
    resolve: { alias: pixiInOneFile },
    ssr: { noExternal: true },
    build: {
      ssr: true,
      outDir: output,
      sourcemap: true,
      rolldownOptions: {
        input: Object.fromEntries([...modules, pixi].map(file => [file.replace(/\.\w+$/, ''), file])),
        // Not every file that a glob finds has the export that it asks for.
        shimMissingExports: true,
        output: {
          // Node looks names up one by one in an ES module with so many exports.
          format: 'cjs',
          entryFileNames: '[name].cjs',
          chunkFileNames: 'shared/[name]-[hash].cjs',
          strictExecutionOrder: true,
          keepNames: true,
          // All but tables and designs, which are loaded one by one when they are needed.
          codeSplitting: { groups: [{ name: 'modules', test: /^[^\0]/ }] },
        },
      },
    },
  });
}

/** Runs that were killed leave theirs. */
function removeLeftovers(): void {
  mkdirSync(outputs, { recursive: true });
  const all = readdirSync(outputs).map(name => join(outputs, name));
  const old = all.filter(folder => Date.now() - statSync(folder).mtimeMs > longestRun);
  for (const folder of old) rmSync(folder, { recursive: true, force: true });
}

function filesIn(...folders: string[]): string[] {
  return folders.flatMap(folder =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).map(file => join(folder, file)),
  );
}
