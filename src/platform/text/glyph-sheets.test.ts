import { expect, it } from 'vitest';
import { GlyphSheets } from './glyph-sheets';

it('gives up the sheet that was not used for longest when there are too many', () => {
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
  draw(16);
  expect(givenUp).toEqual([1]);
});

it('puts pictures side by side where they fit', () => {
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
  expect(places).toEqual([
    [0, 0],
    [0, 41],
    [601, 0],
    [0, 82],
  ]);
});
