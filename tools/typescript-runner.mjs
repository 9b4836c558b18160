// Runs the project's TypeScript in Node without a build: the designs' compiler and pictures of screens need it.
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

// Rules that server and client share lead to files that look at this while they load. Node 20 lacks it.
globalThis.navigator ??= { userAgent: 'node', platform: '' };

/** Packages that are quicker to load as one file. */
const singleFiles = { 'pixi.js': '../../dist/pixi.min.mjs' };

/**
 * A runner whose `import(file)` gives a module's exports. Files that didn't change since they last ran, in this
 * or an earlier process, are not translated again. After an edit call `invalidate(file)`.
 *
 * `modules` holds what no file has: by name a function that gives the module's exports.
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

    /** These files, which have run, and all that they import. */
    filesBehind(files) {
      const found = new Set(files);
      for (const file of found) {
        for (const id of runner.evaluatedModules.getModuleById(file)?.imports ?? []) found.add(id);
      }
      return [...found].filter(isAbsolute);
    },

    /** Lets the next import run a file anew, and whatever imports it. Returns all those files. */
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

/** Whether only the address of a file is asked for, not what it holds: that of a font. */
const isAddress = id => id.endsWith('?url');

async function fetchModule(id, importer) {
  if (isAddress(id)) return { externalize: id, type: 'builtin' };
  const file = resolveImport(id, importer);
  if (!file?.endsWith('.ts')) return { externalize: file ? pathToFileURL(file).href : id, type: 'builtin' };
  return { code: await translated(file), file, id: file, url: file, invalidate: false };
}

/** The file behind an import; nothing for Node's own modules and virtual ones. */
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

/** What package.json's `imports` make of an alias: `#platform/time/time` is `src/platform/time/time.ts`. */
function aliasTarget(id) {
  if (aliases[id]) return aliases[id];
  const pattern = Object.keys(aliases).find(key => key.endsWith('*') && id.startsWith(key.slice(0, -1)));
  if (!pattern) throw new Error(`${id} is no alias of package.json`);
  return aliases[pattern].replace('*', id.slice(pattern.length - 1));
}

/** The lines that stand before a module when it runs: those of the function around it, and the mark. */
const lineOffset = new ESModulesEvaluator().startOffset + 1;

async function translated(file) {
  const { mtimeMs, size } = statSync(file);
  // Imports are cached with full paths, which a copied or moved project doesn't share.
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
  // What a glob finds changes while the file does not.
  const changes = hasGlobs(code);
  const module = await linked(file, changes ? expandGlobs(code, file) : code);
  const result = `${mark}${module.code}\n//# sourceURL=${name}`;
  mkdirSync(cacheFolder, { recursive: true });
  write(`${cached}.map`, JSON.stringify([module.map, map].map(withoutSource)));
  if (!changes) write(cached, result);
  return result;
}

/** Writes a file in one step: other processes read it meanwhile. */
function write(file, content) {
  const written = `${file}.${process.pid}`;
  writeFileSync(written, content);
  renameSync(written, file);
}

const withoutSource = ({ mappings }) => ({ version: 3, sources: [''], names: [], mappings });

/** JavaScript in the form that the runner executes, with every import given by its full path, and its source map. */
async function linked(file, code) {
  const { moduleRunnerTransform } = await import('rolldown/experimental');
  const result = await moduleRunnerTransform(file, code, { sourcemap: true });
  const withPaths = result.code.replaceAll(
    /(__vite_ssr_(?:dynamic_)?import__\()"([.#][^"]*)"/g,
    (_match, call, id) => `${call}${JSON.stringify(resolveImport(id, file))}`,
  );
  return { code: withPaths, map: result.map };
}
