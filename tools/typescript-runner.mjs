// Runs the project's TypeScript in Node without a build: the designs' compiler and pictures of screens need it.
import { existsSync, mkdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { ModuleRunner } from 'vite/module-runner';

const root = fileURLToPath(new URL('..', import.meta.url));
const cacheFolder = join(root, 'node_modules/.cache/typescript');
const require = createRequire(import.meta.url);
const { imports: aliases } = require('../package.json');

/** Packages that are quicker to load as one file. */
const singleFiles = { 'pixi.js': '../../dist/pixi.min.mjs' };

/** What Vite's plugins would do with a virtual module, for those that make one: `resolveId` and `load`. */
const noPlugins = [];

/**
 * A runner whose `import(file)` gives a module's exports. Files that didn't change since they last ran, in this
 * or an earlier process, are not translated again. After an edit call `forget(file)`.
 */
export function createTypeScriptRunner({ plugins = noPlugins } = {}) {
  const runner = new ModuleRunner({
    hmr: false,
    sourcemapInterceptor: false,
    createImportMeta: file => ({ url: pathToFileURL(file).href }),
    transport: {
      async invoke({ data: { name, data } }) {
        if (name !== 'fetchModule') return { result: [] };
        const [id, importer] = data;
        try {
          return { result: await fetchModule(id, importer, plugins) };
        } catch (error) {
          return { error };
        }
      },
    },
  });
  return {
    import: file => runner.import(file),

    /** The files that a module is made of, itself included. */
    filesOf(file) {
      const files = new Set();
      const visit = id => {
        const module = runner.evaluatedModules.getModuleById(id);
        if (!module || files.has(id)) return;
        files.add(id);
        for (const imported of module.imports) visit(imported);
      };
      visit(file);
      return [...files].filter(name => existsSync(name));
    },

    /** Lets the next import run a file anew, and whatever imports it. Returns all those files. */
    forget(file) {
      const forgotten = new Set();
      const visit = id => {
        const module = runner.evaluatedModules.getModuleById(id);
        if (!module || forgotten.has(id)) return;
        forgotten.add(id);
        for (const importer of module.importers) visit(importer);
        runner.evaluatedModules.invalidateModule(module);
      };
      visit(file);
      return [...forgotten];
    },
  };
}

async function fetchModule(id, importer, plugins) {
  const file = resolveImport(id, importer);
  if (file?.endsWith('.ts'))
    return { code: await translated(file), file, id: file, url: file, invalidate: false };
  for (const plugin of plugins) {
    const resolved = plugin.resolveId?.(id);
    if (!resolved) continue;
    const { code } = await plugin.load.call({ addWatchFile() {} }, resolved);
    return { code: await linked(id, code), file: null, id, url: id, invalidate: false };
  }
  return { externalize: file ? pathToFileURL(file).href : id, type: 'module' };
}

/** The file behind an import; nothing for Node's own modules and virtual ones. */
function resolveImport(id, importer = root) {
  if (id.startsWith('file:')) return fileURLToPath(id);
  if (id.startsWith('#')) return join(root, aliasTarget(id));
  if (id.startsWith('.')) return withExtension(join(dirname(importer), id));
  if (id.startsWith('/')) return id;
  if (!(id in singleFiles)) return undefined;
  return join(require.resolve(id), singleFiles[id]);
}

function withExtension(path) {
  return /\.\w+$/.test(path) && existsSync(path) ? path : `${path}.ts`;
}

/** What package.json's `imports` make of an alias: `#platform/time/time` is `src/platform/time/time.ts`. */
function aliasTarget(id) {
  if (aliases[id]) return aliases[id];
  const pattern = Object.keys(aliases).find(key => key.endsWith('*') && id.startsWith(key.slice(0, -1)));
  if (!pattern) throw new Error(`${id} is no alias of package.json`);
  return aliases[pattern].replace('*', id.slice(pattern.length - 1));
}

async function translated(file) {
  const { mtimeMs, size } = statSync(file);
  const mark = `// ${mtimeMs} ${size}\n`;
  const cached = join(cacheFolder, `${relative(root, file).replaceAll(/[\\/]/g, '+')}.js`);
  if (existsSync(cached)) {
    const code = readFileSync(cached, 'utf8');
    if (code.startsWith(mark)) return code;
  }
  const { transformSync } = await import('rolldown/experimental');
  const { code, errors } = transformSync(file, readFileSync(file, 'utf8'), { lang: 'ts' });
  if (errors.length) throw new Error(`${file}: ${errors[0].message}`);
  // Named, so that messages tell the file. Their lines are those of the translation.
  const result = `${mark}${await linked(file, code)}\n//# sourceURL=${relative(root, file)}`;
  mkdirSync(cacheFolder, { recursive: true });
  writeFileSync(cached, result);
  return result;
}

/** JavaScript in the form that the runner executes, with every import given by its full path. */
async function linked(file, code) {
  const { moduleRunnerTransform } = await import('rolldown/experimental');
  const result = await moduleRunnerTransform(file, code);
  return result.code.replaceAll(
    /(__vite_ssr_(?:dynamic_)?import__\()"([.#][^"]*)"/g,
    (_match, call, id) => `${call}${JSON.stringify(resolveImport(id, file))}`,
  );
}
