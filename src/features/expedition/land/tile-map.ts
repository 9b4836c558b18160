/** Map of a land: layers of cells, each with the id of a picture. Odd rows are shifted by half a cell. */
export interface TileMap {
  /** Width in cells. */
  readonly width: number;
  readonly height: number;
  /** Layers in drawing order. */
  getLayerList(): readonly TileLayer[];
  /** Returns the name of a tile's picture. */
  getRes(tileId: number): string;
}

interface TileLayer {
  readonly name: string;
  readonly zOrder: number;
  /** Tile ids of all cells, row by row. 0 means no tile. */
  readonly grids: readonly number[];
}

/** Layers that the code treats in a special way. */
export const LayerName = { ground: '地面', ornament: '装饰', blocked: '遮挡', events: '事件' } as const;

/** Grounds by their letter. Each has three drawings, which vary from cell to cell. */
const grounds: Readonly<Record<string, string>> = {
  g: 'grass',
  s: 'sand',
  n: 'snow',
  k: 'stone',
  r: 'road',
  w: 'water',
};
const variants = 3;

/** Objects by their letter. Cells with an object are blocked, unless it `isOpen`. */
const objects: Readonly<Record<string, { drawing: string; isOpen?: true }>> = {
  t: { drawing: 'tree-1' },
  b: { drawing: 'tree-2' },
  p: { drawing: 'pine' },
  P: { drawing: 'pine-snow' },
  r: { drawing: 'rock-1' },
  R: { drawing: 'rock-2' },
  C: { drawing: 'cliff' },
  S: { drawing: 'cliff-sand' },
  N: { drawing: 'cliff-snow' },
  W: { drawing: 'wall' },
  V: { drawing: 'wall-tower' },
  h: { drawing: 'house' },
  e: { drawing: 'enemy-camp' },
  c: { drawing: 'camp', isOpen: true },
  B: { drawing: 'bridge', isOpen: true },
  x: { drawing: 'bones', isOpen: true },
  f: { drawing: 'flag', isOpen: true },
};

/**
 * Reads a map that is written as text. Each line is a row, and each pair of letters is a cell: its ground, then the
 * object on it. Water can only be crossed on a bridge.
 *
 * ```
 * g.  gt  r.
 *   w.  wB  w.
 * ```
 */
export function readTileMap(text: string): TileMap {
  const rows = text
    .trim()
    .split('\n')
    .map(line => line.trim().split(/\s+/));
  const width = rows[0].length;
  const drawings = [''];
  const idOf = (drawing: string): number => {
    if (!drawings.includes(drawing)) drawings.push(drawing);
    return drawings.indexOf(drawing);
  };
  const layer = (name: string, zOrder: number, tileOf: (cell: string, x: number, y: number) => number) => ({
    name,
    zOrder,
    grids: rows.flatMap((row, y) => row.map((cell, x) => tileOf(cell, x, y))),
  });
  const layers = [
    layer(LayerName.ground, 0, ([ground], x, y) => idOf(`field-map/${grounds[ground]}-${variantOf(x, y)}`)),
    layer(LayerName.ornament, 10, ([, thing]) =>
      objects[thing] ? idOf(`field-map/${objects[thing].drawing}`) : 0,
    ),
    layer(LayerName.blocked, 20, cell => Number(isBlocked(cell))),
  ];
  const isWhole = rows.every(row => row.length === width && row.every(([ground]) => ground in grounds));
  if (!isWhole) throw new Error('A land has a row of another length, or a ground that nobody knows');
  return { width, height: rows.length, getLayerList: () => layers, getRes: tile => drawings[tile] };
}

const variantOf = (x: number, y: number): number => 1 + ((x * 7 + y * 5 + x * y) % variants);

function isBlocked([ground, thing]: string): boolean {
  return objects[thing] ? !objects[thing].isOpen : grounds[ground] === 'water';
}
