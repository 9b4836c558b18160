import { Texture } from 'pixi.js';
import { PaintedCanvas } from '../look/paint/painted-canvas';

export interface PictureSize {
  /** In UI units. Where the drawing is less high, its left corners' colours fill the rest. */
  width: number;
  height: number;
  /** Pixels per UI unit. */
  resolution: number;
  /** How far above the middle the drawing lies, in UI units. */
  lift?: number;
}

/** Draws a picture file, of vectors or pixels, once at the size it is shown at. Fails when it does not load. */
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
    // The strips are cut out of the canvas: Firefox draws nothing when 1 px of an SVG is stretched this far.
    const { canvas } = context;
    const first = Math.ceil(top * resolution) + 1;
    const last = Math.floor(bottom * resolution) - 2;
    context.drawImage(canvas, 0, first, 1, 1, 0, 0, width, first / resolution);
    context.drawImage(canvas, 0, last, 1, 1, 0, last / resolution, width, height - last / resolution);
  });
  return new Texture({ source });
}
