/** A cell of a land. */
export interface Place {
  readonly x: number;
  readonly y: number;
}

/** The four cells to which one step leads: the rows above and below it are shifted by half a cell. */
export function neighbours({ x, y }: Place): readonly Place[] {
  const left = x - 1 + (y % 2);
  return [
    { x: left, y: y - 1 },
    { x: left, y: y + 1 },
    { x: left + 1, y: y - 1 },
    { x: left + 1, y: y + 1 },
  ];
}

export const keyOf = ({ x, y }: Place): string => `${x},${y}`;
