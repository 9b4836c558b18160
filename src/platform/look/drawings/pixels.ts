import { createCanvas } from '../paint/create-canvas';
import type { DrawnPicture } from './drawing-host';

/**
 * Draws an SVG image to pixels, in the background if the browser supports that, and frees the image.
 *
 * In WebKit a canvas drawn by the CPU is used: an `ImageBitmap` would be drawn immediately by the graphics card, which
 * keeps everything that it has drawn with and needs three times the memory.
 */
export async function takePixels(image: HTMLImageElement): Promise<ImageBitmap | HTMLCanvasElement> {
  const { width, height } = image;
  const pixels = isWebKit() ? cutCanvas(image, 0, width, height) : await createImageBitmap(image);
  image.removeAttribute('src');
  return pixels;
}

/** Returns a part of a canvas, from its upper edge. */
export async function cut(
  canvas: HTMLCanvasElement,
  x: number,
  width: number,
  height: number,
): Promise<ImageBitmap | HTMLCanvasElement> {
  if (isWebKit()) return cutCanvas(canvas, x, width, height);
  // Firefox ignores the crop unless a size is given.
  return createImageBitmap(canvas, x, 0, width, height, { resizeWidth: width, resizeHeight: height });
}

/** Frees the pixels immediately. Browsers would keep them until the next garbage collection. */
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
