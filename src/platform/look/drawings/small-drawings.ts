import type { DrawnPicture } from './drawing-host';
import { cut, cutCanvas, freePixels, takePixels } from './pixels';

interface Waiting {
  svg: string;
  width: number;
  height: number;
  finish(picture: Promise<DrawnPicture>): void;
}

/**
 * Maximum size in pixels for drawing together. Larger pictures take less memory as an SVG than as a copy of their
 * pixels.
 */
const maxPixels = 256 * 256;

let waiting: Waiting[] = [];

/**
 * Draws an SVG document. Small ones that are requested at the same moment are combined into one document, because
 * opening many documents takes longer than drawing them.
 */
export function drawTogether(
  svg: string,
  open: (svg: string) => Promise<HTMLImageElement>,
  drawAlone: (image: HTMLImageElement) => Promise<DrawnPicture>,
): Promise<DrawnPicture> {
  const [width, height] = sizeOf(svg);
  if (width * height > maxPixels) return open(svg).then(drawAlone);
  if (!waiting.length) {
    queueMicrotask(() => {
      drawAll(waiting, open);
      waiting = [];
    });
  }
  return new Promise(finish => waiting.push({ svg, width, height, finish }));
}

function drawAll(all: readonly Waiting[], open: (svg: string) => Promise<HTMLImageElement>): void {
  // Pieces are cut from its pixels: cutting from the SVG image would draw all of it for every piece.
  const shared = open(joinSideBySide(all.map(({ svg }) => svg))).then(async image => {
    const pixels = await takePixels(image);
    if ('getContext' in pixels) return pixels;
    // Copied to a canvas first, because cutting from an ImageBitmap has bugs: WebKit darkens the pieces, and Firefox
    // returns the first one for all.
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

/** Returns one document that shows several from left to right. */
export function joinSideBySide(documents: readonly string[]): string {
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

/** Makes the ids in a document unique: the same drawing in two colours has gradients with the same ids. */
function withOwnNames(svg: string, index: number): string {
  return svg.replace(/ id=["']|url\(#|href=["']#/g, start => `${start}${index}-`);
}

function sizeOf(svg: string): [width: number, height: number] {
  const [, width, height] = /^<svg [^>]*? width="(\d+)" height="(\d+)"/.exec(svg)!;
  return [Number(width), Number(height)];
}
