/*
 * Renders the joined document with a real SVG renderer and samples single pixels, so what counts
 * is how it looks and not how its markup is written.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, it } from 'vitest';
import { joinSideBySide } from './small-drawings';

const box = 'xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 4"';

it('keeps the colours, size and edge of each of several drawings', async () => {
  // Both gradients have the id g, once in single and once in double quotes. If the ids weren't
  // made unique, one drawing could take the other's colour.
  const drawings = [
    `<svg ${box} width="8" height="8"><defs><linearGradient id='g'><stop stop-color='#F00'/></linearGradient></defs><rect width='9' height='9' fill='url(#g)'/></svg>`,
    `<svg ${box} width="4" height="4"><defs><linearGradient id="g"><stop stop-color="#00F"/></linearGradient></defs><rect width="9" height="2" fill="url(#g)"/></svg>`,
  ];
  const image = await loadImage(Buffer.from(joinSideBySide(drawings)));
  const context = createCanvas(12, 8).getContext('2d');
  context.drawImage(image, 0, 0);
  const colourAt = (x: number, y: number) => [...context.getImageData(x, y, 1, 1).data];
  const [red, blue, empty] = [
    [255, 0, 0, 255],
    [0, 0, 255, 255],
    [0, 0, 0, 0],
  ];
  // The second drawing starts at x = 8, right after the 8 pixels of the first. Its rectangle
  // covers only rows 0 and 1, so row 3 must stay empty.
  expect([colourAt(0, 0), colourAt(7, 7), colourAt(8, 0), colourAt(11, 1), colourAt(8, 3)]).toEqual([
    red,
    red,
    blue,
    blue,
    empty,
  ]);
});
