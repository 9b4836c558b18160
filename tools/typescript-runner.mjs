// Runs the project's TypeScript in Node without a build, for the design compiler and screenshots.
import { existsSync, mkdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, isAbsolute, join, relative } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { ESModulesEvaluator, ModuleRunner } from 'vite/module-runner';
import { expandGlobs, hasGlobs } from './expand-globs.mjs';
import { mapLines } from './source-lines.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const cacheFolder = join(root, 'node_modules/.cache/typescript-modules');
const require = createRequire(import.meta.url);
const { imports: aliases } = require('../package.json');

// PixiJS and others read `navigator` while they load. Node 20 lacks it.
globalThis.navigator ??= { userAgent: 'node', platform: '' };

/** Packages that load faster as a single file. */
const singleFiles = { 'pixi.js': '../../dist/pixi.min.mjs' };

/**
 * Creates a runner whose `import(file)` returns a module's exports. Compiled files are cached on disk. Call
 * `invalidate(file)` after an edit.
 *
 * @param modules - virtual modules: functions that return the exports, by module name
 */
export function createTypeScriptRunner({ modules = {} } = {}) {
  const evaluator = new ESModulesEvaluator();
  evaluator.runExternalModule = id => {
    if (isAddress(id)) return { default: id };
    return Object.hasOwn(modules, id) ? modules[id]() : import(id);
  };
  const options = {
    hmr: false,
    sourcemapInterceptor: false,
    createImportMeta: file => ({ url: pathToFileURL(file).href }),
    transport: {
      async invoke({ data: { name, data } }) {
        if (name !== 'fetchModule') return { result: [] };
        try {
          return { result: await fetchModule(...data) };
        } catch (error) {
          return { error };
        }
      },
    },
  };
  const runner = new ModuleRunner(options, evaluator);
  return {
    import: file => runner.import(file),

    /** Returns these files, which must have been imported, and all their imports. */
    filesBehind(files) {
      const found = new Set(files);
      for (const file of found) {
        for (const id of runner.evaluatedModules.getModuleById(file)?.imports ?? []) found.add(id);
      }
      return [...found].filter(isAbsolute);
    },

    /** Makes the next import run a file and its importers again. Returns all these files. */
    invalidate(file) {
      const invalidated = new Set();
      const visit = id => {
        const module = runner.evaluatedModules.getModuleById(id);
        if (!module || invalidated.has(id)) return;
        invalidated.add(id);
        for (const importer of module.importers) visit(importer);
        runner.evaluatedModules.invalidateModule(module);
      };
      visit(file);
      return [...invalidated];
    },
  };
}

/** Whether an import only needs a file's address, like that of a font. */
const isAddress = id => id.endsWith('?url');

async function fetchModule(id, importer) {
  if (isAddress(id)) return { externalize: id, type: 'builtin' };
  const file = resolveImport(id, importer);
  if (!file?.endsWith('.ts')) return { externalize: file ? pathToFileURL(file).href : id, type: 'builtin' };
  return { code: await translated(file), file, id: file, url: file, invalidate: false };
}

/** Returns the file of an import, or `undefined` for Node's own and virtual modules. */
function resolveImport(id, importer = root) {
  if (id.startsWith('file:')) return fileURLToPath(id);
  if (id.startsWith('#')) return join(root, aliasTarget(id));
  if (id.startsWith('.')) return withExtension(join(dirname(importer), id));
  if (isAbsolute(id)) return id;
  if (!(id in singleFiles)) return undefined;
  return join(require.resolve(id), singleFiles[id]);
}

function withExtension(path) {
  return isAddress(path) || (/\.\w+$/.test(path) && existsSync(path)) ? path : `${path}.ts`;
}

/** Resolves an alias of package.json's `imports`: `#platform/time/time` becomes `src/platform/time/time.ts`. */
function aliasTarget(id) {
  if (aliases[id]) return aliases[id];
  const pattern = Object.keys(aliases).find(key => key.endsWith('*') && id.startsWith(key.slice(0, -1)));
  if (!pattern) throw new Error(`${id} is no alias of package.json`);
  return aliases[pattern].replace('*', id.slice(pattern.length - 1));
}

/**
 * Number of lines before the compiled code when it runs: those of the function around it, and the cache's header line.
 */
const lineOffset = new ESModulesEvaluator().startOffset + 1;

async function translated(file) {
  const { mtimeMs, size } = statSync(file);
  // Includes the root, because cached imports have absolute paths that a copied project doesn't share.
  const mark = `// ${mtimeMs} ${size} ${root}\n`;
  const name = relative(root, file);
  const cached = join(cacheFolder, `${name.replaceAll(/[\\/]/g, '+')}.js`);
  mapLines(name, lineOffset, () => JSON.parse(readFileSync(`${cached}.map`, 'utf8')));
  if (existsSync(cached)) {
    const code = readFileSync(cached, 'utf8');
    if (code.startsWith(mark)) return code;
  }
  const source = readFileSync(file, 'utf8');
  const { transformSync } = await import('rolldown/experimental');
  const { code, map, errors } = transformSync(file, source, { lang: 'ts', sourcemap: true });
  if (errors.length) throw new Error(`${file}: ${errors[0].message}`);
  // Files with globs aren't cached: their result changes when files are added.
  const changes = hasGlobs(code);
  const module = await linked(file, changes ? expandGlobs(code, file) : code);
  const result = `${mark}${module.code}\n//# sourceURL=${name}`;
  mkdirSync(cacheFolder, { recursive: true });
  write(`${cached}.map`, JSON.stringify([module.map, map].map(withoutSource)));
  if (!changes) write(cached, result);
  return result;
}

/** Writes and renames, because other processes may read the file. */
function write(file, content) {
  const written = `${file}.${process.pid}`;
  writeFileSync(written, content);
  renameSync(written, file);
}

const withoutSource = ({ mappings }) => ({ version: 3, sources: [''], names: [], mappings });

/** Returns JavaScript for the runner, with absolute import paths, and its source map. */
async function linked(file, code) {
  const { moduleRunnerTransform } = await import('rolldown/experimental');
  const result = await moduleRunnerTransform(file, code, { sourcemap: true });
  const withPaths = result.code.replaceAll(
    /(__vite_ssr_(?:dynamic_)?import__\()"([.#][^"]*)"/g,
    (_match, call, id) => `${call}${JSON.stringify(resolveImport(id, file))}`,
  );
  return { code: withPaths, map: result.map };
}
