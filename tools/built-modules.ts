import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Plugin as BuildPlugin, rolldown } from 'rolldown';
import { viteImportGlobPlugin } from 'rolldown/experimental';
import type { Alias, DevEnvironment, Plugin } from 'vite';
import { ssrExportAllKey } from 'vite/module-runner';
import { filesBelow } from './files-below.mjs';
import { generate } from './generate.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const pixi = 'node_modules/pixi.js/dist/pixi.mjs';

/** Holds a folder for each state of the sources. It stays for the next runs, until there are newer ones. */
const outputs = join(root, '.cache/modules');
const keptStates = 3;
const scriptName = 'modules.cjs';

/** For fewer test files the sources are there sooner, unless they were built before or a test starts the game. */
const worthwhile = 10;
const startsGame = /\b(LocalGame|Client|createServices|checkDesigns|checkTaps)\b/;

const sources = ['src', 'sandbox', 'ref'];
/** What decides with the modules how they are built. The first file tells which packages are installed. */
const otherFolders = ['ui', 'design', 'art', 'proto', 'tools'];
const otherFiles = ['node_modules/.package-lock.json', 'package-lock.json', 'package.json', 'tsconfig.json'];

/** PixiJS as one file in place of eight hundred. */
export const pixiInOneFile: Alias[] = [{ find: /^pixi\.js.*/, replacement: join(root, pixi) }];

const prefix = '\0built:';

/**
 * Builds client and server into one script before the first test, and lets tests import their modules from there. One
 * by one, two thousand modules take each test file longer to load than most tests run. They stay the same modules: each
 * runs when it is first imported, anew for every test file, and errors tell its own file and line.
 */
export function builtModules(): Plugin {
  let findScript: (environment: DevEnvironment) => Promise<string | undefined>;
  let script: Promise<string | undefined> | undefined;
  return {
    name: 'built-modules',
    enforce: 'pre',

    configureVitest({ vitest }) {
      // Whoever edits modules while tests run wants to see them at work.
      findScript = async environment =>
        vitest.config.watch ? undefined : builtScript(vitest.state.getPaths(), environment);
    },

    async resolveId(id, importer) {
      const found = await this.resolve(id, importer);
      const file = found && relative(root, found.id);
      if (!file || !(file === pixi || isBuilt(file))) return found;
      // A module that cannot be built fails the tests that need it, and no others.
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

/** Tests that put something else in a module's place, or load it anew. For them nothing may be built together. */
export function testsThatReplaceModules(): string[] {
  return filesIn('src', 'design', 'sandbox', 'ref', 'tools', 'test').filter(
    file =>
      file.endsWith('.test.ts') && /\bvi\.(mock|resetModules)\(/.test(readFileSync(join(root, file), 'utf8')),
  );
}

/** Vitest would load what comes from a folder of packages in its own way. */
function nameOf(file: string): string {
  return file === pixi ? 'pixi.js' : file;
}

/** The test client awaits something while it loads, which this form of script cannot. */
function isBuilt(file: string): boolean {
  return /^(src|sandbox|ref)\/.*(?<!\.d|\.test|\/plugin|\/test-client)\.ts$/.test(file);
}

/** The script with the modules as they are now, if these tests are worth it. Several runs may look for it at once. */
async function builtScript(
  tests: readonly string[],
  environment: DevEnvironment,
): Promise<string | undefined> {
  let folder = folderOfState();
  if (!existsSync(folder)) {
    const isWorthwhile =
      tests.length >= worthwhile || tests.some(file => startsGame.test(readFileSync(file, 'utf8')));
    if (!isWorthwhile) return undefined;
    // Some modules come from the wire schema and from the characters of all texts.
    if ((await generate()).length) folder = folderOfState();
    const unfinished = `${folder}-${process.pid}`;
    use(unfinished);
    await buildModules(join(unfinished, scriptName), environment);
    try {
      renameSync(unfinished, folder);
    } catch {
      // Another run was quicker.
      rmSync(unfinished, { recursive: true });
    }
  }
  use(folder);
  removeOldStates();
  return join(folder, scriptName);
}

/** Another one after every edit of what is built. */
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
    // Not every file that a glob finds has the export that it asks for.
    shimMissingExports: true,
    plugins: [
      madeModules(`export const modules = { ${entries.join(',\n')} };`, environment),
      viteImportGlobPlugin({ root }),
    ],
  });
  await build.write({
    file: output,
    // Unlike an ES module, a script can run again.
    format: 'cjs',
    codeSplitting: false,
    strictExecutionOrder: true,
    keepNames: true,
    sourcemap: true,
  });
  await build.close();
}

/** The entry, and what has no file: designs and tables. Tests draw without the lists of drawings. */
function madeModules(entry: string, { pluginContainer }: DevEnvironment): BuildPlugin {
  return {
    name: 'made-modules',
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
  return folders.flatMap(folder => filesBelow(join(root, folder)).map(file => join(folder, file)));
}
