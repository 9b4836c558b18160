/*
 * Compares `shortenPath` with the exact text expected for short paths.
 */
import { expect, it } from 'vitest';
import { shortenPath } from './shorten-path.mjs';

// In the second row the pen reaches 0.4, 0.8, 1.2 and 1.6, rounded to 0, 1, 1 and 2, so the steps
// written are 0, 1, 0 and 1.
it.each([
  ['rounds what it keeps', 'M10.4 20.6L30.2 40.8z', 'M10 21L30 41z'],
  ['does not add up the errors of relative steps', 'M0 0l.4 0 .4 0 .4 0 .4 0', 'M0 0l0 0 1 0 0 0 1 0'],
  ['goes on from the start of a closed figure', 'M10.4 10l5 5zm5.2 0l1 1', 'M10 10l5 5zm6 0l1 1'],
  ['reads flags that stand together', 'M0 0a5.25 5.25 0 013.6 4', 'M0 0a5.3 5.3 0 0 1 4 4'],
  ['joins what needs no space', 'M-1.2-3.7h-2.2', 'M-1-4h-2'],
])('%s', (_what, path, short) => {
  expect(shortenPath(path)).toBe(short);
});
