import { createCanvas } from '../paint/create-canvas';
import type { DrawnPicture } from './drawing-host';

/**
 * Turns an SVG image into pixels, beside the game where the browser can do that, and closes it.
 *
 * WebKit can't do it beside the game: it draws an ImageBitmap at once, and with the graphics card, which keeps all that it drew with. A canvas
 * that is drawn by the processor takes a third of the memory there.
 */
export async function takePixels(image: HTMLImageElement): Promise<ImageBitmap | HTMLCanvasElement> {
  const { width, height } = image;
  const pixels = isWebKit() ? cutCanvas(image, 0, width, height) : await createImageBitmap(image);
  image.removeAttribute('src');
  return pixels;
}

/** The pixels of a part of a canvas, from its upper edge. */
export async function cut(
  canvas: HTMLCanvasElement,
  x: number,
  width: number,
  height: number,
): Promise<ImageBitmap | HTMLCanvasElement> {
  if (isWebKit()) return cutCanvas(canvas, x, width, height);
  // Firefox ignores the cut unless a size is given.
  return createImageBitmap(canvas, x, 0, width, height, { resizeWidth: width, resizeHeight: height });
}

/** Frees pixels at once. Browsers would keep them until the next garbage collection. */
export function freePixels(picture: DrawnPicture): void {
  if ('close' in picture) picture.close();
  else if ('getContext' in picture) Object.assign(picture, { width: 0, height: 0 });
}

export function cutCanvas(
  image: CanvasImageSource,
  x: number,
  width: number,
  height: number,
): HTMLCanvasElement {
  const context = createCanvas(width, height);
  context.drawImage(image, -x, 0);
  return context.canvas;
}

function isWebKit(): boolean {
  return navigator.vendor.startsWith('Apple');
}
