import { createHash } from 'node:crypto';
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Plugin, Rolldown } from 'vite';

const source = fileURLToPath(new URL('../src/', import.meta.url));

/**
 * What every player downloads, in this order: the parts, and the modules that begin them. All but the last come before the
 * login.
 */
const parts = {
  index: ['start.ts'],
  framework: ['framework/module-main-framework.ts', 'libutil/module-main-libutil.ts'],
  app: ['app/module-main-app.ts'],
  game: ['app/game-modules.ts', 'protobuf/module-main-protobuf.ts'],
};

/** Designs and drawings that the login shows. They come with `app`: each alone would cost a slow line one more wait. */
const shownAtLogin = /^\0virtual:(designs\/(登录|提示|服务器选择)$|drawings\/(login|gate|mark)\/)/;

/** The modules that list all designs, drawings, tables and features. */
const lists = /^\0virtual:(designs|drawings|tables)$|\/src\/feature-bundles\.ts$/;

/** Vite's module with the function that a build calls in place of `import()`. */
const importHelper = '\0vite/preload-helper.js';

/** The part of every module that comes with one. A part has what it needs, but for what an earlier one brings. */
function findParts(context: Rolldown.ChunkingContext): Map<string, string> {
  const found = new Map<string, string>();
  for (const [part, beginnings] of Object.entries(parts)) {
    const modules = new Set(beginnings.map(file => source + file));
    // What is found meanwhile is looked through, too.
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

/** The files of these parts, and those that they import. */
function filesOf(bundle: Rolldown.OutputBundle, names: readonly string[]): string[] {
  const chunks = Object.values(bundle).filter(file => file.type === 'chunk');
  const files = new Set(chunks.filter(({ name }) => names.includes(name)).map(({ fileName }) => fileName));
  // What is found meanwhile is looked through, too.
  for (const file of files) {
    for (const needed of chunks.find(({ fileName }) => fileName === file)?.imports ?? []) files.add(needed);
  }
  return [...files];
}

/** What a strict content security policy has to allow: the page's own scripts by their hashes. */
function scriptPolicy(page: string): string {
  const scripts = page.matchAll(/<script(?![^>]* src=)[^>]*>(.*?)<\/script>/gs);
  const hashes = Array.from(scripts, ([, text]) => createHash('sha256').update(text).digest('base64'));
  return ["script-src 'self'", ...hashes.map(hash => `'sha256-${hash}'`)].join(' ');
}

/**
 * Divides the built client into files: few on the way to the login, where each one costs a slow line time, and such
 * that an update changes few of them. The page says in an import map which file has which part or feature, so that
 * those who need one stay as they are when it changes.
 */
export function inParts(): Plugin {
  let found: Map<string, string> | undefined;
  const groups: Rolldown.CodeSplittingGroup[] = [
    // They name files, and change whenever one of these does.
    { name: 'lists', test: lists, priority: 2 },
    // Not all that its modules import: PixiJS has more than the start uses.
    { name: 'index', tags: ['$initial'], priority: 1 },
    {
      debugName: 'parts',
      name(module, context) {
        found ??= findParts(context);
        const part = found.get(module);
        return part === 'index' ? null : part;
      },
    },
    // Each play begins with nearly all of them. On a slow line a few large files come sooner than many small ones.
    { name: 'tables', test: /^\0virtual:tables\//, maxSize: 700_000 },
    { name: 'city', test: /^\0virtual:drawings\/(city|entry|key|goods)\//, maxSize: 500_000 },
    { name: 'shared', test: /\/src\/app\//, minShareCount: 2 },
  ];
  const include = [...Object.keys(parts), 'lists', 'shared', ...readdirSync(`${source}features`)];
  return {
    name: 'parts',
    // Tests build the sources in their own way.
    apply: (_config, { command, isSsrBuild }) => command === 'build' && !isSsrBuild,
    config: () => ({
      build: {
        chunkImportMap: true,
        modulePreload: {
          polyfill: false,
          // Vite leaves out files that import no others.
          resolveDependencies: (file, needed) => (needed.length ? needed : [file]),
        },
        rolldownOptions: {
          // The first bundle comes with the start on purpose, and whoever builds can't change how long plugins take.
          checks: { ineffectiveDynamicImport: false, pluginTimings: false },
          experimental: { chunkImportMap: { include } },
          output: {
            codeSplitting: { includeDependenciesRecursively: false, groups },
            // Archives and servers that take names for something else than UTF-8 would lose the Chinese ones.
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
    // They arrive side by side then, before the scripts that ask for one after the other have run.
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
    // The import map is one of them, and changes with every build.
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
