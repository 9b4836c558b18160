/*
 * Checks the lookup of style files with small made-up exports, without reading the styles folder.
 */
import { expect, it } from 'vitest';
import type { ChildData } from '#platform/ui/design-data';
import { featureStyleFiles, findStyles } from './style-files';

/**
 * Having a draw function is enough to count as a style; helper below has none and is skipped.
 */
const style = { draw: () => [] };

it('reports both files if two define the same style', () => {
  const files = { './a.ts': { a: { banner: style }, helper: () => {} }, './b.ts': { b: { banner: style } } };
  expect(() => findStyles(files)).toThrow('a.ts and b.ts both have a style banner');
});

it("finds the files of styles that aren't common", () => {
  const shape = (skin: string) => ({ kind: 'shape', skin, box: [0, 0, 9, 9] }) as ChildData;
  // The skin primary is a common style, so it needs no map entry.
  const page = { width: 9, height: 9, children: [shape('primary'), shape('boardTray')] };
  const styles = new Map([['boardTray', { file: 'board.ts' }]]);
  expect(featureStyleFiles({ page }, styles)).toEqual(['board.ts']);
  expect(() => featureStyleFiles({ page }, new Map())).toThrow('There is no style boardTray');
});
