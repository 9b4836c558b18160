import type { DrawnPicture } from './drawing-host';
import { cut, cutCanvas, freePixels, takePixels } from './pixels';

interface Waiting {
  svg: string;
  width: number;
  height: number;
  finish(picture: Promise<DrawnPicture>): void;
}

/** In pixels. Larger pictures take less memory as lines than as a copy of their pixels. */
const largest = 256 * 256;

let waiting: Waiting[] = [];

/**
 * Draws an SVG document together with all others that are asked for at the same moment, if it is small. The browser
 * takes longer to open a document than to read what is in a small one, and the longer the more of them are open: so
 * they share one, and none stays.
 */
export function drawTogether(
  svg: string,
  open: (svg: string) => Promise<HTMLImageElement>,
  drawAlone: (image: HTMLImageElement) => Promise<DrawnPicture>,
): Promise<DrawnPicture> {
  const [width, height] = sizeOf(svg);
  if (width * height > largest) return open(svg).then(drawAlone);
  if (!waiting.length) {
    queueMicrotask(() => {
      drawAll(waiting, open);
      waiting = [];
    });
  }
  return new Promise(finish => waiting.push({ svg, width, height, finish }));
}

function drawAll(all: readonly Waiting[], open: (svg: string) => Promise<HTMLImageElement>): void {
  // Cutting the image itself would draw all of it for every piece.
  const shared = open(besideEachOther(all.map(({ svg }) => svg))).then(async image => {
    const pixels = await takePixels(image);
    if ('getContext' in pixels) return pixels;
    // Cuts from an ImageBitmap fail: WebKit darkens them, and Firefox returns the first picture for all.
    const canvas = cutCanvas(pixels, 0, pixels.width, pixels.height);
    pixels.close();
    return canvas;
  });
  let left = 0;
  const cuts = all.map(({ width, height, finish }) => {
    const x = left;
    left += width;
    const picture = shared.then(canvas => cut(canvas, x, width, height));
    finish(picture);
    return picture;
  });
  Promise.allSettled(cuts)
    .then(() => shared)
    .then(freePixels, () => {});
}

/** One document that shows several from left to right. */
export function besideEachOther(documents: readonly string[]): string {
  let width = 0;
  let height = 0;
  const parts = documents.map((svg, index) => {
    const [ownWidth, ownHeight] = sizeOf(svg);
    const part = withOwnNames(svg, index).replace('<svg ', `<svg x="${width}" `);
    width += ownWidth;
    height = Math.max(height, ownHeight);
    return part;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${parts.join('')}</svg>`;
}

/** The same drawing in two colours calls its gradients the same. */
function withOwnNames(svg: string, index: number): string {
  return svg.replace(/ id=["']|url\(#|href=["']#/g, start => `${start}${index}-`);
}

function sizeOf(svg: string): [width: number, height: number] {
  const [, width, height] = /^<svg [^>]*? width="(\d+)" height="(\d+)"/.exec(svg)!;
  return [Number(width), Number(height)];
}
