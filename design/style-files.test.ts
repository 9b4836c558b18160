import { expect, it } from 'vitest';
import { featureStyleFiles, findStyles } from './style-files';

const style = { draw: () => [] };

it('names both files when two claim one style', () => {
  const files = { './a.ts': { a: { banner: style }, helper: () => {} }, './b.ts': { b: { banner: style } } };
  expect(() => findStyles(files)).toThrow('a.ts and b.ts both have a style banner');
});

it('finds what a package needs beyond the common styles', () => {
  const shape = (skin: 'primary' | 'boardTray') => ({ kind: 'shape', skin, box: [0, 0, 9, 9] }) as const;
  const files = featureStyleFiles({
    页: { width: 9, height: 9, children: [shape('primary'), shape('boardTray')] },
  });
  expect(files.map(file => file.replace(/.*\//, ''))).toEqual(['board.ts']);
});
