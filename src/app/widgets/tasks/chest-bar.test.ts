import { expect, it } from 'vitest';
import { barPercent } from './chest-bar';

const needed = [25, 50, 75, 100];
/** The stretch before each chest ends at the chest, and the next one starts behind it. */
const ways = [0, 0.25, 0.5, 0.75].map((from, index) => ({ from: index ? from + 0.05 : 0, to: from + 0.2 }));

it.each([
  [0, 0],
  [10, 8],
  // The bar skips the width of a chest when it is reached.
  [25, 30],
  [35, 36],
  [99, 94.4],
  [100, 100],
  [140, 100],
])('%d points fill %d percent of the bar', (points, filled) => {
  expect(barPercent(points, needed, ways)).toBeCloseTo(filled);
});

it('divides the bar evenly if the design has no marks', () => {
  expect(barPercent(75, [50, 100], [])).toBeCloseTo(75);
  expect(barPercent(110, [...needed, 120], ways)).toBeCloseTo(97.5);
});

it('fills the stretch of a chest that needs no more points than the previous one', () => {
  expect(barPercent(0, [0, 50, 50, 100], [])).toBeCloseTo(25);
  expect(barPercent(50, [0, 50, 50, 100], [])).toBeCloseTo(75);
});
