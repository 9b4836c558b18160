import { CanvasSource, Texture } from 'pixi.js';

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
export async function loadPictureFile(address: string, size: PictureSize): Promise<Texture> {
  const { width, height, resolution, lift = 0 } = size;
  const image = new Image();
  image.src = address;
  await image.decode();

  const canvas = document.createElement('canvas');
  canvas.width = width * resolution;
  canvas.height = height * resolution;
  const context = canvas.getContext('2d')!;
  context.scale(resolution, resolution);
  const drawnHeight = (width * image.height) / image.width;
  const top = (height - drawnHeight) / 2 - lift;
  const bottom = top + drawnHeight;
  context.drawImage(image, 0, top, width, drawnHeight);
  if (drawnHeight < height) {
    // The strips are cut out of the canvas: Firefox draws nothing when 1 px of an SVG is stretched this far.
    const first = Math.ceil(top * resolution) + 1;
    const last = Math.floor(bottom * resolution) - 2;
    context.drawImage(canvas, 0, first, 1, 1, 0, 0, width, first / resolution);
    context.drawImage(canvas, 0, last, 1, 1, 0, last / resolution, width, height - last / resolution);
  }
  return new Texture({ source: new CanvasSource({ resource: canvas, resolution }) });
}
