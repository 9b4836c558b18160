/*
 * Checks the view's size and margins for windows within and beyond the supported shapes.
 */
import { expect, it } from 'vitest';
import { fitView } from './fit-view';

// The tall phone omits `top`, since rounding the height to 1558 leaves about 0.04 pixels there.
it.each([
  ['a 16:9 phone', 360, 640, { height: 1280, scale: 0.5, left: 0, top: 0 }],
  ['a tall phone', 390, 844, { height: 1558, scale: 390 / 720, left: 0 }],
  ['a phone taller than the screens are made for', 360, 900, { height: 1600, scale: 0.5, top: 50 }],
  ['a desktop window', 1280, 640, { height: 1280, scale: 0.5, left: 460, top: 0 }],
])('fits the view into %s', (_, width, height, expected) => {
  const view = fitView(width, height);
  expect(view).toMatchObject({ width: 720, ...expected });
  expect(view.top).toBeGreaterThanOrEqual(-0.5);
});
