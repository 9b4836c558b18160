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
  if (drawnHeight < height) {
    context.drawImage(image, 0, 0, 1, 1, 0, 0, width, top + 1);
    context.drawImage(image, 0, image.height - 1, 1, 1, 0, bottom - 1, width, height - bottom + 1);
  }
  context.drawImage(image, 0, top, width, drawnHeight);
  return new Texture({ source: new CanvasSource({ resource: canvas, resolution }) });
}
