/*
 * Exercises the atlas at density 2 without a graphics card: eviction by last use, placement in
 * rows, and partial uploads recorded by a fake WebGL object.
 */
import type { GlTexture } from 'pixi.js';
import { expect, it, vi } from 'vitest';
import type { GlyphCanvas } from './glyph-canvas';
import { GlyphSheets } from './glyph-sheets';

it('removes the least recently used sheet when there are too many', () => {
  const sheets = new GlyphSheets(2);
  const givenUp: number[] = [];
  const draw = (index: number) =>
    sheets.draw(
      { width: 1024, height: 512 },
      () => {},
      () => givenUp.push(index),
    );
  const [first] = Array.from({ length: 16 }, (_, index) => draw(index));
  sheets.use(first);
  expect(givenUp).toEqual([]);
  // Sixteen full sheets reach the limit. Index 0 was just used again, so the 17th evicts index 1.
  draw(16);
  expect(givenUp).toEqual([1]);
});

it('places pictures side by side where they fit', () => {
  const sheets = new GlyphSheets(2);
  const places = [
    [600, 40],
    [600, 40],
    [300, 38],
    [300, 20],
  ].map(([width, height]) => {
    const { frame, source } = sheets.draw(
      { width, height },
      () => {},
      () => {},
    ).texture;
    expect([frame.width, frame.height, source.resolution]).toEqual([width / 2, height / 2, 2]);
    return [frame.x * 2, frame.y * 2];
  });
  // The second picture would end at 601 + 600 = 1201, past 1024, so it starts a row at 41. The
  // third fits the first row with a slack of 2; the last would leave 20, more than the 6 allowed.
  expect(places).toEqual([
    [0, 0],
    [0, 41],
    [601, 0],
    [0, 82],
  ]);
});

it('uploads only changes if the graphics card has the sheet', () => {
  const sheets = new GlyphSheets(2);
  const draw = (width: number, height: number) =>
    sheets.draw(
      { width, height },
      context => context.fillRect(0, 0, 1024, 512),
      () => {},
    ).texture.source as GlyphCanvas;
  const source = draw(30, 40);
  const sent: unknown[] = [];
  const send = vi.fn((...[, , x, y, , , { width, height }]) => sent.push([x, y, width, height]));
  const gl = { texImage2D: () => sent.push('new'), texSubImage2D: send } as unknown as WebGL2RenderingContext;
  // A negative width makes the first upload allocate the texture and send the full sheet.
  const texture = { width: -1 } as GlTexture;
  const upload = () => source.upload(texture, gl);
  upload();
  source.on('update', upload);
  draw(20, 38);
  draw(10, 40);
  draw(50, 20);
  sheets.upload();
  sheets.upload();
  const all = ['new', [0, 0, 1024, 512]];
  // The pictures 20 and 10 wide share a row, so their changes merge: 20 + 1 + 10 = 31, starting at
  // x = 31. The second `upload` sends nothing.
  expect(sent).toEqual([...all, [31, 0, 31, 40], [0, 41, 50, 20]]);
  // Resets the width, as a lost WebGL context does.
  texture.width = -1;
  upload();
  expect(sent.slice(4)).toEqual(all);
});
