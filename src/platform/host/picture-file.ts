import { Texture } from 'pixi.js';
import { PaintedCanvas } from '../look/paint/painted-canvas';

export interface PictureSize {
  /** Size in UI units. If the drawing is less high, the colours of its left corners fill the rest. */
  width: number;
  height: number;
  /** Pixels per UI unit. */
  resolution: number;
  /** Distance by which the drawing is moved up from the middle, in UI units. Default: 0. */
  lift?: number;
}

/** Loads an SVG or pixel image and draws it once at its final size. Rejects if it doesn't load. */
export async function loadPictureFile(
  address: string,
  { width, height, resolution, lift = 0 }: PictureSize,
): Promise<Texture> {
  const image = new Image();
  image.src = address;
  await image.decode();

  const size = { width: width * resolution, height: height * resolution, resolution };
  const source = new PaintedCanvas({ ...size, autoGarbageCollect: true }, context => {
    context.scale(resolution, resolution);
    const drawnHeight = (width * image.height) / image.width;
    const top = (height - drawnHeight) / 2 - lift;
    const bottom = top + drawnHeight;
    context.drawImage(image, 0, top, width, drawnHeight);
    if (drawnHeight >= height) return;
    // The edge colours are taken from the canvas, because Firefox draws nothing if 1 px of an SVG is stretched this
    // far.
    const { canvas } = context;
    const first = Math.ceil(top * resolution) + 1;
    const last = Math.floor(bottom * resolution) - 2;
    context.drawImage(canvas, 0, first, 1, 1, 0, 0, width, first / resolution);
    context.drawImage(canvas, 0, last, 1, 1, 0, last / resolution, width, height - last / resolution);
  });
  return new Texture({ source });
}
