import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Plugin as BuildPlugin, rolldown } from 'rolldown';
import { viteImportGlobPlugin } from 'rolldown/experimental';
import type { Alias, DevEnvironment, Plugin } from 'vite';
import { ssrExportAllKey } from 'vite/module-runner';
import { filesBelow } from './files-below.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const pixi = 'node_modules/pixi.js/dist/pixi.mjs';

/** Contains a folder with the built script for each recent version of the sources. */
const outputs = join(root, '.cache/modules');
const maxStates = 3;
const scriptName = 'modules.cjs';

/** Minimum number of test files that makes a build worthwhile, unless one of them starts the game. */
const minTestFiles = 10;
const startsGame = /\b(LocalGame|Client|RandomPlayer|createServices|checkDesigns|checkTaps)\b/;

const sources = ['src', 'sandbox', 'ref'];
/** Other inputs of the build. `.package-lock.json` lists the installed packages. */
const otherFolders = ['ui', 'design', 'art', 'proto', 'tools'];
const otherFiles = ['node_modules/.package-lock.json', 'package-lock.json', 'package.json', 'tsconfig.json'];

/** Loads PixiJS as one file instead of eight hundred. */
export const pixiInOneFile: Alias[] = [{ find: /^pixi\.js.*/, replacement: join(root, pixi) }];

const prefix = '\0built:';

/**
 * Builds client and server into one script before the first test, from which tests import their modules. Loading two
 * thousand modules one by one would take each test file longer than most tests run. Each test file still gets its own
 * instances, and stack traces name the original files and lines.
 */
export function builtModules(): Plugin {
  let findScript: (environment: DevEnvironment) => Promise<string | undefined>;
  let script: Promise<string | undefined> | undefined;
  return {
    name: 'built-modules',
    enforce: 'pre',

    configureVitest({ vitest }) {
      // Watch mode loads the sources, so that edits take effect.
      findScript = async environment =>
        vitest.config.watch ? undefined : builtScript(vitest.state.getPaths(), environment);
    },

    async resolveId(id, importer) {
      const found = await this.resolve(id, importer);
      const file = found && relative(root, found.id);
      if (!file || !(file === pixi || isBuilt(file))) return found;
      // If the build fails, load the sources one by one: then only tests that need the broken module fail.
      script ??= findScript(this.environment as DevEnvironment).catch(error => {
        console.error('Tests load the sources one by one, since these cannot be built together:', error);
        return undefined;
      });
      if (!(await script)) return found;
      return prefix + nameOf(file);
    },

    async load(id) {
      if (!id.startsWith(prefix)) return undefined;
      return `import { load } from ${JSON.stringify(join(root, 'tools/fresh-modules.mjs'))};
const built = load(${JSON.stringify(await script)}).modules[${JSON.stringify(id.slice(prefix.length))}]();
${ssrExportAllKey}(built);
export default built.default;`;
    },
  };
}

/** Lists tests that mock or reset modules. They need the original modules instead of the built script. */
export function testsThatReplaceModules(): string[] {
  return filesIn('src', 'design', 'sandbox', 'ref', 'tools', 'test').filter(
    file =>
      file.endsWith('.test.ts') && /\bvi\.(mock|resetModules)\(/.test(readFileSync(join(root, file), 'utf8')),
  );
}

/** Import PixiJS by its package name: Vitest treats paths inside `node_modules` differently. */
function nameOf(file: string): string {
  return file === pixi ? 'pixi.js' : file;
}

/** Excludes the test client, because its top-level `await` isn't possible in CommonJS. */
function isBuilt(file: string): boolean {
  return /^(src|sandbox|ref)\/.*(?<!\.d|\.test|\/plugin|\/test-client)\.ts$/.test(file);
}

/**
 * Returns the path of the built script, or `undefined` if a build isn't worthwhile. Parallel runs may build it at the
 * same time.
 */
async function builtScript(
  tests: readonly string[],
  environment: DevEnvironment,
): Promise<string | undefined> {
  const folder = folderOfState();
  if (!existsSync(folder)) {
    const isWorthwhile =
      tests.length >= minTestFiles || tests.some(file => startsGame.test(readFileSync(file, 'utf8')));
    if (!isWorthwhile) return undefined;
    const unfinished = `${folder}-${process.pid}`;
    use(unfinished);
    await buildModules(join(unfinished, scriptName), environment);
    try {
      renameSync(unfinished, folder);
    } catch {
      // Another run has built it first.
      rmSync(unfinished, { recursive: true });
    }
  }
  use(folder);
  removeOldStates();
  return join(folder, scriptName);
}

/** The output folder for the current sources. Its name is a hash of all inputs. */
function folderOfState(): string {
  const hash = createHash('md5').update(process.version);
  for (const file of [...filesIn(...sources).filter(isBuilt), ...filesIn(...otherFolders), ...otherFiles]) {
    const { mtimeMs, size } = statSync(join(root, file), { throwIfNoEntry: false }) ?? {};
    hash.update(`${file} ${mtimeMs} ${size}\n`);
  }
  return join(outputs, hash.digest('hex'));
}

async function buildModules(output: string, environment: DevEnvironment): Promise<void> {
  const entries = [...filesIn(...sources).filter(isBuilt), pixi].map(
    file => `${JSON.stringify(nameOf(file))}: () => require(${JSON.stringify(join(root, file))})`,
  );
  const build = await rolldown({
    input: 'entry',
    cwd: root,
    platform: 'node',
    logLevel: 'silent',
    resolve: { alias: { 'pixi.js': join(root, pixi) } },
    treeshake: false,
    // Some files that a glob matches lack the requested export.
    shimMissingExports: true,
    plugins: [
      virtualModules(`export const modules = { ${entries.join(',\n')} };`, environment),
      viteImportGlobPlugin({ root }),
    ],
  });
  await build.write({
    file: output,
    // CommonJS, because a script can run again for each test file and an ES module can't.
    format: 'cjs',
    codeSplitting: false,
    strictExecutionOrder: true,
    keepNames: true,
    sourcemap: true,
  });
  await build.close();
}

/** Provides the entry and virtual modules: designs and tables. Lists of drawings are empty in tests. */
function virtualModules(entry: string, { pluginContainer }: DevEnvironment): BuildPlugin {
  return {
    name: 'virtual-modules',
    resolveId: {
      filter: { id: /^entry$|^virtual:|\?(url|raw)$/ },
      handler: async (id, importer) =>
        id === 'entry' ? `\0${id}` : ((await pluginContainer.resolveId(id, importer))?.id ?? `\0${id}`),
    },
    load: {
      filter: { id: /^\0(entry$|virtual:)|\?(url|raw)$/ },
      handler: async id => {
        if (id === '\0entry') return { code: entry, moduleType: 'js' };
        const made = await pluginContainer.load(id);
        return { code: (typeof made === 'string' ? made : made?.code) ?? '', moduleType: 'js' };
      },
    },
  };
}

/** Marks a build as in use by this run, so that it isn't deleted. */
function use(folder: string): void {
  mkdirSync(join(folder, `run-${process.pid}`), { recursive: true });
}

function removeOldStates(): void {
  const lastUse = (folder: string): number => statSync(folder, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  const states = readdirSync(outputs).map(name => join(outputs, name));
  states.sort((one, other) => lastUse(other) - lastUse(one));
  for (const state of states.slice(maxStates)) {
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
  return folders.flatMap(folder => filesBelow(join(root, folder)).map(file => join(folder, file)));
}
