import type { Plugin } from 'vite';
import { asJson } from '../../tools/as-json.ts';
import { drawingFolders, readDrawings } from './read-drawings.ts';

const prefix = 'virtual:drawings';

/**
 * Serves the drawings of `art/`: `virtual:drawings` holds the size of every drawing and a loader for each
 * folder, `virtual:drawings/city` the drawings of `art/city/` as SVG text, a download of its own.
 */
export function drawings(): Plugin {
  return {
    name: 'drawings',
    resolveId: id => (id.startsWith(prefix) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${prefix}`)) return undefined;
      const folder = id.split('/')[1];
      const read = folder ? [folder] : drawingFolders();
      for (const { file } of read.flatMap(name => Object.values(readDrawings(name)))) this.addWatchFile(file);
      return { code: folder ? folderModule(folder) : indexModule(), moduleType: 'js' };
    },
  };
}

function indexModule(): string {
  const folders = drawingFolders();
  const boxes = folders.map(folder => [folder, pick(folder, 'box')]);
  const loaders = folders.map(folder => `'${folder}': () => import('${prefix}/${folder}')`);
  return `export const boxes = ${asJson(Object.fromEntries(boxes))};
export const folders = { ${loaders.join(', ')} };`;
}

function folderModule(folder: string): string {
  return `export default ${asJson(pick(folder, 'markup'))};`;
}

function pick(folder: string, key: 'box' | 'markup'): Record<string, unknown> {
  return Object.fromEntries(Object.entries(readDrawings(folder)).map(([name, file]) => [name, file[key]]));
}
