import { boxOf } from '#platform/look/drawings/art-folders';
import type { Loader } from '#platform/ui/loader';

const tile = { width: 258, height: 194 };

interface Pixels {
  x: number;
  y: number;
}

/** Position of a cell's component on the stage. Odd rows are shifted by half a cell. */
export function cellPlace(gx: number, gy: number): Pixels {
  return {
    x: tile.width * (gx + 1 + (gy % 2) / 2),
    y: (tile.height * (gy + 2)) / 2,
  };
}

export const objectPosition = ({ x, y }: Pixels): Pixels => ({ x: x - 80, y: y - 60 });
export const fogPosition = ({ x, y }: Pixels): Pixels => ({ x: x - 75, y: y - 50 });
export const figurePosition = ({ x, y }: Pixels): Pixels => ({ x, y: y + 20 });

export function playerPlace(gx: number, gy: number): Pixels {
  const { x, y } = cellPlace(gx, gy);
  return { x: x + 79, y: y + 57 };
}

/** Drawing order: nearer rows in front of others, and figures in front of the objects of their row. */
export const depth = { thing: (gy: number) => 2 * gy, person: (gy: number) => 2 * gy + 1 };

/**
 * Offset from an object's position to the middle of its cell. Most objects look better `nearer` pixels further down.
 */
const centreOffset = { x: 159, y: 117 };
const nearer = 14;

/** Drawings that lie flat on their cell, or fill it. */
const flat = ['cliff', 'cliff-sand', 'cliff-snow', 'bridge', 'teleport'];

/**
 * Shows a drawing of any size with its foot on the cell. Only size and pivot of the loader change, not its position.
 */
export function showObject(loader: Loader, drawing: string): void {
  loader.url = drawing;
  if (!drawing) return;
  const [left, top, width, height] = boxOf(drawing);
  const isFlat = flat.some(name => drawing.endsWith(`/${name}`));
  const [x, y] = [centreOffset.x, centreOffset.y + (isFlat ? 0 : nearer)];
  loader.setSize(width, height);
  loader.setPivot((-x - left) / width, (-y - top) / height, true);
}
