/*
 * Turns ids under one prefix into generated modules: an index of the downloads, or the rows of one
 * of them. Both come from `tables.ts`, which a TypeScript runner imports. When an edit reaches
 * that module, the hot update drops the generated modules and reloads the page.
 */
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';
import { asJson } from '../as-json.ts';
import { createTypeScriptRunner } from '../typescript-runner.mjs';
import type * as TablesModule from './tables';

const prefix = 'virtual:tables';
const tablesFile = fileURLToPath(new URL('./tables.ts', import.meta.url));
const dataFolder = fileURLToPath(new URL('../../ref/', import.meta.url));

/**
 * Serves the reference tables of `ref/`. `virtual:tables` lists the downloads and how to load them.
 * `virtual:tables/start-1` contains the rows of one.
 */
export function tables(): Plugin {
  const runner = createTypeScriptRunner();
  const read = (): Promise<typeof TablesModule> => runner.import<typeof TablesModule>(tablesFile);
  return {
    name: 'tables',
    resolveId: id => (id.startsWith(prefix) ? `\0${id}` : undefined),

    async load(id) {
      if (!id.startsWith(`\0${prefix}`)) return undefined;
      const { packs, tables } = await read();
      // `virtual:tables/start-1` gives `start-1`. Without a slash this is undefined, and the index
      // is served.
      const pack = id.split('/')[1];
      if (!pack) return { code: indexModule(packs()), moduleType: 'js' };
      const rows = Object.fromEntries(packs()[pack].map(name => [name, tables.get(name)]));
      return { code: `export default ${asJson(rows)};`, moduleType: 'js' };
    },

    hotUpdate({ file }) {
      const { hot, moduleGraph, name } = this.environment;
      if (name !== 'client') return undefined;
      const invalidated = runner.invalidate(file);
      // `tables.ts` finds its data by glob, so a file just added to this folder affects it before
      // anything has imported that file.
      if (file.startsWith(dataFolder)) invalidated.push(...runner.invalidate(tablesFile));
      if (!invalidated.includes(tablesFile)) return undefined;
      for (const [id, module] of moduleGraph.idToModuleMap) {
        if (id.startsWith(`\0${prefix}`)) moduleGraph.invalidateModule(module);
      }
      hot.send({ type: 'full-reload' });
      // An empty list ends Vite's own handling of the edit, as the full reload already covers it.
      return [];
    },
  };
}

function indexModule(packs: Record<string, string[]>): string {
  const entries = Object.entries(packs).map(
    ([pack, tables]) => `{ tables: ${asJson(tables)}, load: () => import('${prefix}/${pack}') }`,
  );
  return `export const packs = [${entries.join(', ')}];`;
}
