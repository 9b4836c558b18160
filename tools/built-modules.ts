import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Alias, build, type Plugin } from 'vite';

const root = fileURLToPath(new URL('..', import.meta.url));
const pixi = 'node_modules/pixi.js/dist/pixi.mjs';

/** Holds a folder for each state of the sources. It stays for the next runs, until there are newer ones. */
const outputs = join(root, '.cache/modules');
const keptStates = 3;

/** For fewer test files the sources are there sooner, unless they were built before or a test starts the game. */
const worthwhile = 10;
const startsGame = /\b(LocalGame|Client|createServices|checkDesigns|checkTaps)\b/;

/** What decides with the modules how they are built. The first tells which packages are installed. */
const otherInputs = [
  'node_modules/.package-lock.json',
  'package-lock.json',
  'package.json',
  'tsconfig.json',
  'vite.config.ts',
];

/** PixiJS as one file in place of eight hundred. */
export const pixiInOneFile: Alias[] = [{ find: /^pixi\.js.*/, replacement: join(root, pixi) }];

/**
 * Builds client and server into one script before the first test, and lets tests import their modules from there. One
 * by one, two thousand modules take each test file longer to load than most tests run. They stay the same modules: each
 * runs when it is first imported, anew for every test file, and errors tell its own file and line.
 */
export function builtModules(): Plugin {
  let findFolder: () => Promise<string | undefined>;
  let built: Promise<string | undefined> | undefined;
  return {
    name: 'built-modules',
    enforce: 'pre',

    configureVitest({ vitest }) {
      // Whoever edits modules while tests run wants to see them at work.
      findFolder = async () => (vitest.config.watch ? undefined : builtFolder(vitest.state.getPaths()));
    },

    async resolveId(id, importer) {
      const found = await this.resolve(id, importer);
      // A module that cannot be built fails the tests that need it, and no others.
      built ??= findFolder().catch(error => {
        console.error('Tests load the sources one by one, since these cannot be built together:', error);
        return undefined;
      });
      const folder = await built;
      if (!found || !folder) return found;
      const file = join(folder, `${nameOf(relative(root, found.id))}.cjs`);
      return existsSync(file) ? `${file}?fresh` : found;
    },

    load(id) {
      if (!id.endsWith('.cjs?fresh')) return undefined;
      const file = id.replace('?fresh', '');
      return `import { load } from ${JSON.stringify(join(root, 'tools/fresh-modules.mjs'))};
const built = load(${JSON.stringify(file)});
__vite_ssr_exportAll__(built);
export default built.default;`;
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

/** The folder with the modules as they are now, if these tests are worth it. Several runs may look for it at once. */
async function builtFolder(tests: readonly string[]): Promise<string | undefined> {
  // The test client awaits something while it loads, which this form of script cannot.
  const modules = filesIn('src', 'sandbox', 'ref').filter(file =>
    /(?<!\.d|\.test|\/plugin|\/test-client)\.ts$/.test(file),
  );
  const folder = join(
    outputs,
    stateOf([...modules, ...filesIn('ui', 'design', 'art', 'tools'), ...otherInputs]),
  );
  if (!existsSync(folder)) {
    const isWorthwhile =
      tests.length >= worthwhile || tests.some(file => startsGame.test(readFileSync(file, 'utf8')));
    if (!isWorthwhile) return undefined;
    const unfinished = `${folder}-${process.pid}`;
    use(unfinished);
    await buildModules(modules, unfinished);
    try {
      renameSync(unfinished, folder);
    } catch {
      // Another run was quicker.
      rmSync(unfinished, { recursive: true });
    }
  }
  use(folder);
  removeOldStates();
  return folder;
}

/** What a module is called where it is built. Vitest would load what comes from a folder of packages in its own way. */
function nameOf(file: string): string {
  return file.replace(/^node_modules\//, 'packages/').replace(/\.\w+$/, '');
}

/** Changes with every edit of these files. */
function stateOf(files: readonly string[]): string {
  const hash = createHash('md5').update(process.version);
  for (const file of files) {
    const { mtimeMs, size } = statSync(join(root, file), { throwIfNoEntry: false }) ?? {};
    hash.update(`${file} ${mtimeMs} ${size}\n`);
  }
  return hash.digest('hex');
}

async function buildModules(modules: readonly string[], output: string): Promise<void> {
  await build({
    root,
    logLevel: 'error',
    resolve: { alias: pixiInOneFile },
    ssr: { noExternal: true },
    build: {
      ssr: true,
      outDir: output,
      emptyOutDir: false,
      sourcemap: true,
      rolldownOptions: {
        input: Object.fromEntries([...modules, pixi].map(file => [nameOf(file), file])),
        // Not every file that a glob finds has the export that it asks for.
        shimMissingExports: true,
        output: {
          // Node looks names up one by one in an ES module with so many exports.
          format: 'cjs',
          exports: 'named',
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

/** Notes that this run needs a folder. */
function use(folder: string): void {
  mkdirSync(join(folder, `run-${process.pid}`), { recursive: true });
}

function removeOldStates(): void {
  const lastUse = (folder: string): number => statSync(folder, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  const states = readdirSync(outputs).map(name => join(outputs, name));
  states.sort((one, other) => lastUse(other) - lastUse(one));
  for (const state of states.slice(keptStates)) {
    if (!isInUse(state)) rmSync(state, { recursive: true, force: true });
  }
}

function isInUse(folder: string): boolean {
  return existsSync(folder) && readdirSync(folder).some(name => name.startsWith('run-') && isAlive(name));
}

function isAlive(run: string): boolean {
  try {
    return process.kill(Number(run.slice('run-'.length)), 0);
  } catch {
    return false;
  }
}

function filesIn(...folders: string[]): string[] {
  return folders.flatMap(folder =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).map(file => join(folder, file)),
  );
}
