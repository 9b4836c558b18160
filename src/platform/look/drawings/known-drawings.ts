import { packs } from 'virtual:drawings';
import { heads } from 'virtual:heads';
import { drawingHost } from './drawing-host';

/**
 * Sets the list of all drawings. The framework calls it, because the long list isn't needed for the first loading
 * screen.
 */
export function setKnownDrawings(): void {
  Object.assign(drawingHost(), {
    packs: packs.map(({ load, ...pack }) => ({ ...pack, load: async () => (await load()).default })),
    heads: Object.fromEntries(
      Object.entries(heads).map(([name, load]) => [name, async () => (await load()).default]),
    ),
  });
}
