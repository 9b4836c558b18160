export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Distance from the edges: one for all sides, or one for each. Negative values extend beyond the box. */
export type Inset = number | readonly [top: number, right: number, bottom: number, left: number];

export function insetBox({ x, y, width, height }: Box, inset: Inset): Box {
  const [top, right, bottom, left] = typeof inset === 'number' ? [inset, inset, inset, inset] : inset;
  return { x: x + left, y: y + top, width: width - left - right, height: height - top - bottom };
}
