import type { ExpeditionGrid } from './expedition-grid';
import type { MapViewUtil } from './map-view-util';
import { playerPlace } from './places';

/** Half the width and height of a cell, which is a rhombus. */
const half = { width: 129, height: 97 };

/**
 * Returns the cell that a tap at a point of the stage means. Chests and figures are taller than their cells, so they
 * are checked first.
 */
export function cellAt({ allGrid }: MapViewUtil, x: number, y: number): ExpeditionGrid | undefined {
  const things = allGrid.filter(grid => grid.isObjectAt(x, y));
  if (things.length) return things.reduce((front, grid) => (grid.gy > front.gy ? grid : front));
  return allGrid.find(({ gx, gy }) => {
    const middle = playerPlace(gx, gy);
    return Math.abs(x - middle.x) / half.width + Math.abs(y - middle.y) / half.height <= 1;
  });
}
