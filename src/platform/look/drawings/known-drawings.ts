import { packs } from 'virtual:drawings';
import { heads } from 'virtual:heads';
import { drawingHost } from './drawing-host';

/**
 * Tells the browser's drawing host which drawings there are. The list grows with every feature: the framework brings
 * it, since the first loading screen needs none of them.
 */
export function knowDrawings(): void {
  Object.assign(drawingHost(), {
    packs: packs.map(({ load, ...pack }) => ({ ...pack, load: async () => (await load()).default })),
    heads: Object.fromEntries(
      Object.entries(heads).map(([name, load]) => [name, async () => (await load()).default]),
    ),
  });
}
