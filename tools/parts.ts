import { createHash } from 'node:crypto';
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Plugin, Rolldown } from 'vite';

const source = fileURLToPath(new URL('../src/', import.meta.url));

/**
 * Parts of the build that every player downloads, in loading order, with their entry modules. All but the last are
 * loaded before the login.
 */
const parts = {
  index: ['start.ts'],
  framework: ['framework/module-main-framework.ts', 'libutil/module-main-libutil.ts'],
  app: ['app/module-main-app.ts'],
  game: ['app/game-modules.ts', 'protobuf/module-main-protobuf.ts'],
};

/** Designs and drawings of the login. They are part of `app`, to save requests on slow connections. */
const shownAtLogin = /^\0virtual:(designs\/(登录|提示|服务器选择)$|drawings\/(login|gate|mark)\/)/;

/** Modules that list all designs, drawings, tables and features. */
const lists = /^\0virtual:(designs|drawings|tables)$|\/src\/feature-bundles\.ts$/;

/** Vite's replacement for `import()` in builds. */
const importHelper = '\0vite/preload-helper.js';

/** Assigns modules to parts. A part contains everything that its entries import, except modules of earlier parts. */
function findParts(context: Rolldown.ChunkingContext): Map<string, string> {
  const found = new Map<string, string>();
  for (const [part, beginnings] of Object.entries(parts)) {
    const modules = new Set(beginnings.map(file => source + file));
    // The loop also visits modules that it adds.
    for (const module of modules) {
      if (found.has(module)) continue;
      found.set(module, part);
      const { importedIds = [], dynamicallyImportedIds = [] } = context.getModuleInfo(module) ?? {};
      for (const needed of importedIds) modules.add(needed);
      if (!lists.test(module)) continue;
      for (const listed of dynamicallyImportedIds) if (shownAtLogin.test(listed)) modules.add(listed);
    }
  }
  return found;
}

/** Returns the files of these parts and all files that they import. */
function filesOf(bundle: Rolldown.OutputBundle, names: readonly string[]): string[] {
  const chunks = Object.values(bundle).filter(file => file.type === 'chunk');
  const files = new Set(chunks.filter(({ name }) => names.includes(name)).map(({ fileName }) => fileName));
  // The loop also visits files that it adds.
  for (const file of files) {
    for (const needed of chunks.find(({ fileName }) => fileName === file)?.imports ?? []) files.add(needed);
  }
  return [...files];
}

/** Returns the `script-src` of a strict content security policy: hashes of the page's inline scripts. */
function scriptPolicy(page: string): string {
  const scripts = page.matchAll(/<script(?![^>]* src=)[^>]*>(.*?)<\/script>/gs);
  const hashes = Array.from(scripts, ([, text]) => createHash('sha256').update(text).digest('base64'));
  return ["script-src 'self'", ...hashes.map(hash => `'sha256-${hash}'`)].join(' ');
}

/**
 * Splits the built client into files. Few files before the login keep it fast on slow connections. An import map in the
 * page names the file of each part and feature, so that files stay cached when others change.
 */
export function inParts(): Plugin {
  let found: Map<string, string> | undefined;
  const groups: Rolldown.CodeSplittingGroup[] = [
    // Lists contain file names, so they change with every other file.
    { name: 'lists', test: lists, priority: 2 },
    // Only modules that the start uses: PixiJS has more.
    { name: 'index', tags: ['$initial'], priority: 1 },
    {
      debugName: 'parts',
      name(module, context) {
        found ??= findParts(context);
        const part = found.get(module);
        return part === 'index' ? null : part;
      },
    },
    // Most players need nearly all of these. On slow connections a few large files load faster than many small ones.
    { name: 'tables', test: /^\0virtual:tables\//, maxSize: 700_000 },
    { name: 'city', test: /^\0virtual:drawings\/(city|entry|key|goods)\//, maxSize: 500_000 },
    { name: 'shared', test: /\/src\/app\//, minShareCount: 2 },
  ];
  const include = [...Object.keys(parts), 'lists', 'shared', ...readdirSync(`${source}features`)];
  return {
    name: 'parts',
    // Tests have their own build.
    apply: (_config, { command, isSsrBuild }) => command === 'build' && !isSsrBuild,
    config: () => ({
      build: {
        chunkImportMap: true,
        modulePreload: {
          polyfill: false,
          // Vite omits files that have no imports of their own.
          resolveDependencies: (file, needed) => (needed.length ? needed : [file]),
        },
        rolldownOptions: {
          // The first bundle is imported statically on purpose, and plugin timings aren't actionable.
          checks: { ineffectiveDynamicImport: false, pluginTimings: false },
          experimental: { chunkImportMap: { include } },
          output: {
            codeSplitting: { includeDependenciesRecursively: false, groups },
            // ASCII names only: some archives and servers corrupt Chinese ones.
            sanitizeFileName: name => name.replace(/[^\w.-]/g, '') || 'part',
          },
        },
      },
    }),
    buildStart() {
      found = undefined;
    },
    load: id =>
      id === importHelper
        ? `export { importDownloaded as __vitePreload } from '${source}platform/host/import-downloaded.ts';`
        : undefined,
    // Preload these files, so that they download in parallel instead of one import after another.
    transformIndexHtml: {
      order: 'post',
      handler: (_page, { bundle = {} }) => {
        const links = filesOf(bundle, ['app']).map(file => ({
          tag: 'link',
          attrs: { rel: 'preload', as: 'script', crossorigin: true, href: `./${file}` },
        }));
        return [{ tag: 'template', children: links, injectTo: 'head' }];
      },
    },
    // The policy includes the hash of the import map, which changes with every build.
    writeBundle: {
      order: 'post',
      sequential: true,
      handler(_options, bundle) {
        const page = bundle['index.html'];
        if (page?.type === 'asset') this.environment.logger.info(scriptPolicy(String(page.source)));
      },
    },
  };
}
