import type { TextureSource } from 'pixi.js';

/**
 * Where a drawing's content lies around its own origin, in UI units. A drawing that is mostly empty names the
 * rows that are not: only those take memory.
 */
export type DrawingBox = readonly [
  x: number,
  y: number,
  width: number,
  height: number,
  filledTop?: number,
  filledHeight?: number,
];

/** What a texture and a canvas both take. */
export type DrawnPicture = HTMLImageElement | HTMLCanvasElement | ImageBitmap;

/** Drawings of a folder of `art/` that are loaded together. */
export interface DrawingPack {
  readonly folder: string;
  /** By name. */
  readonly boxes: Readonly<Record<string, DrawingBox>>;
  /** Gives the SVG text of each of them. */
  load(): Promise<Record<string, string>>;
}

/**
 * What a browser and Node do differently about drawings. The stage hands over the browser's way, the tests'
 * setup Node's.
 */
export interface DrawingHost {
  /** Every drawing there is. */
  readonly packs: readonly DrawingPack[];
  /** By name the small copies of large drawings of heroes and companions. Each gives the address of a picture. */
  readonly heads: Readonly<Record<string, (() => Promise<string>) | undefined>>;
  /** Pixels that the display has for a UI unit. */
  readonly density: number;
  /** Turns a whole SVG document into a picture of the size that it names. */
  draw(svg: string): Promise<DrawnPicture>;
  /** The picture at an address. */
  open(address: string): Promise<DrawnPicture>;
  /** Hands a picture to the graphics card now, so that the frame that first shows it is not held up. */
  upload?(source: TextureSource): void;
}

let host: DrawingHost | undefined;

export function setDrawingHost(next: DrawingHost): void {
  host = next;
}

export function drawingHost(): DrawingHost {
  if (!host) throw new Error('Drawings are asked for before setDrawingHost was called');
  return host;
}
