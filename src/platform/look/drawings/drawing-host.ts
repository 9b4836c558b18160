import type { TextureSource } from 'pixi.js';

/**
 * Box of a drawing around its own origin, in UI units. For a drawing that is mostly empty, `filledTop` and
 * `filledHeight` name the rows with content: only they take memory.
 */
export type DrawingBox = readonly [
  x: number,
  y: number,
  width: number,
  height: number,
  filledTop?: number,
  filledHeight?: number,
];

/** Picture types that both textures and canvases accept. */
export type DrawnPicture = HTMLImageElement | HTMLCanvasElement | ImageBitmap;

/** Drawings of a folder of `art/` that are loaded together. */
export interface DrawingPack {
  readonly folder: string;
  /** Boxes by drawing name. */
  readonly boxes: Readonly<Record<string, DrawingBox>>;
  /** Returns the SVG markup by drawing name. */
  load(): Promise<Record<string, string>>;
}

/** The platform-specific part of drawing. The stage sets the browser's host, the test setup that of Node. */
export interface DrawingHost {
  /** All packs of drawings. */
  readonly packs: readonly DrawingPack[];
  /** Loaders for small copies of the large drawings of heroes and companions, by name. Each returns a picture's URL. */
  readonly heads: Readonly<Record<string, (() => Promise<string>) | undefined>>;
  /** Pixels of the display per UI unit. */
  readonly density: number;
  /** Draws an SVG document at the size that it specifies. */
  draw(svg: string): Promise<DrawnPicture>;
  /** Loads the picture at a URL. */
  open(address: string): Promise<DrawnPicture>;
  /** Uploads a picture to the graphics card now, so that this doesn't block the frame that first shows it. */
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
