/*
 * Covers the exceptions: 10 has no leading 一, and 20 no trailing 零.
 */
import { expect, it } from 'vitest';
import { spellOut } from './spell-out';

it.each([
  [0, '零'],
  [9, '九'],
  [10, '十'],
  [12, '十二'],
  [20, '二十'],
  [21, '二十一'],
  [99, '九十九'],
])('%i is spelled out as %s', (number, words) => {
  expect(spellOut(number)).toBe(words);
});
