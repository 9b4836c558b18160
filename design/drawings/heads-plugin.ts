import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';
import { createTypeScriptRunner } from '../../tools/typescript-runner.mjs';
import type * as HeroHeads from './hero-heads';

const prefix = 'virtual:heads';
const root = fileURLToPath(new URL('./', import.meta.url));

/**
 * Serves small pictures of heroes and companions, cut from their large drawings. `virtual:heads` holds a loader for
 * each, `virtual:heads/赵云` exports one picture as a data URL.
 */
export function heads(): Plugin {
  const runner = createTypeScriptRunner();
  return {
    name: 'heads',
    resolveId: id => (id.startsWith(prefix) ? `\0${id}` : undefined),
    async load(id) {
      if (!id.startsWith(`\0${prefix}`)) return undefined;
      const { bakeHead, filesOf, headNames } = await runner.import<typeof HeroHeads>(`${root}hero-heads.ts`);
      const name = id.split('/')[1];
      if (name) {
        for (const file of filesOf(name)) this.addWatchFile(file);
        return { code: `export default ${JSON.stringify(await bakeHead(name))};`, moduleType: 'js' };
      }
      const loaders = headNames.map(each => `'${each}': () => import('${prefix}/${each}')`);
      return { code: `export const heads = { ${loaders.join(', ')} };`, moduleType: 'js' };
    },
  };
}
