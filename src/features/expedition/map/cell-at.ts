import type { ExpeditionGrid } from './expedition-grid';
import type { MapViewUtil } from './map-view-util';
import { playerPlace } from './places';

/** Half of a cell, which is a rhombus. */
const half = { width: 129, height: 97 };

/**
 * The cell that a finger means at a point of the stage: one with something to tap on that is drawn there, since chests
 * and people stand out of their cells, or else the one that lies there.
 */
export function cellAt({ allGrid }: MapViewUtil, x: number, y: number): ExpeditionGrid | undefined {
  const things = allGrid.filter(grid => grid.isThingAt(x, y));
  if (things.length) return things.reduce((front, grid) => (grid.gy > front.gy ? grid : front));
  return allGrid.find(({ gx, gy }) => {
    const middle = playerPlace(gx, gy);
    return Math.abs(x - middle.x) / half.width + Math.abs(y - middle.y) / half.height <= 1;
  });
}
