import { packs } from 'virtual:drawings';
import { drawingHost } from './drawing-host';

/**
 * Tells the browser's drawing host which drawings there are. The list grows with every feature: the framework brings
 * it, since the first loading screen needs none of them.
 */
export function knowDrawings(): void {
  Object.assign(drawingHost(), {
    packs: packs.map(({ load, ...pack }) => ({ ...pack, load: async () => (await load()).default })),
  });
}
