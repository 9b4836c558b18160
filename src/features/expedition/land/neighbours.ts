/** Column and row of a cell. */
export interface Cell {
  readonly x: number;
  readonly y: number;
}

/** Returns the four cells that are one step away. Odd rows are shifted by half a cell. */
export function neighbours({ x, y }: Cell): readonly Cell[] {
  const left = x - 1 + (y % 2);
  return [
    { x: left, y: y - 1 },
    { x: left, y: y + 1 },
    { x: left + 1, y: y - 1 },
    { x: left + 1, y: y + 1 },
  ];
}

export const keyOf = ({ x, y }: Cell): string => `${x},${y}`;
