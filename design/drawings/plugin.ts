import type { Plugin } from 'vite';
import { asJson } from '../../tools/as-json.ts';
import { type PackedDrawings, packDrawings } from './pack-drawings.ts';
import type { DrawingFile } from './read-drawings.ts';

const prefix = 'virtual:drawings';

/**
 * Serves the drawings of `art/`. `virtual:drawings` holds the size of every drawing and which ones are loaded together,
 * `virtual:drawings/city/shop` the SVG text of the group that begins with `art/city/shop.svg`.
 */
export function drawings(): Plugin {
  let packs: Map<string, PackedDrawings> | undefined;
  return {
    name: 'drawings',
    resolveId: id => (id.startsWith(prefix) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${prefix}`)) return undefined;
      // A new or edited drawing may change the groups.
      if (id === `\0${prefix}`) packs = undefined;
      packs ??= new Map(packDrawings().map(pack => [idOf(pack), pack]));
      const pack = packs.get(id.slice(1));
      const read = pack ? [pack] : [...packs.values()];
      for (const { file } of read.flatMap(({ drawings }) => Object.values(drawings))) this.addWatchFile(file);
      return {
        code: pack ? `export default ${asJson(pick(pack, 'markup'))};` : indexModule(read),
        moduleType: 'js',
      };
    },
  };
}

function indexModule(packs: readonly PackedDrawings[]): string {
  const entries = packs.map(pack => {
    const boxes = JSON.stringify(pick(pack, 'box'));
    return `{ folder: '${pack.folder}', boxes: ${boxes}, load: () => import('${idOf(pack)}') }`;
  });
  return `export const packs = [${entries.join(',\n')}];`;
}

function idOf({ folder, drawings }: PackedDrawings): string {
  return `${prefix}/${folder}/${Object.keys(drawings)[0]}`;
}

function pick({ drawings }: PackedDrawings, key: keyof DrawingFile): Record<string, unknown> {
  return Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [name, drawing[key]]));
}
