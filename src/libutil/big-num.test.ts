/*
 * Checks how amounts given as numbers, bigints and digit strings are shortened for display and
 * compared, with one table of cases for each.
 */
import { expect, test } from 'vitest';
import { type Amount, BigNum } from './big-num';

// Digits are cut, not rounded: 1_299_999 is 12999.99 hundredths of 万, which gives 129.99万 and not
// 130万.
test.each<[value: Amount, text: string, shorter: string]>([
  [0, '0', '0'],
  [99_999, '99999', '99999'],
  [100_000, '10万', '10万'],
  [1_299_999, '129.99万', '129.9万'],
  [115_000_000, '1.15亿', '1.1亿'],
  [-250_000, '-25万', '-25万'],
  ['123456789', '1.23亿', '1.2亿'],
  [2n ** 62n, '4611686.01万亿', '4611686万亿'],
])('%s is shown as %s', (value, text, shorter) => {
  expect([BigNum.shortNumNew(value), BigNum.shortNum(value)]).toEqual([text, shorter]);
});

// As text '10' sorts before '9', and as floats 2^60 + 1 equals 2^60, so the comparison has to be
// numeric and exact.
test.each<[value: Amount, other: Amount, isGreater: boolean]>([
  [10, 9, true],
  [9, 9, false],
  ['10', '9', true],
  ['1.5', 1, true],
  [2n ** 60n + 1n, 2n ** 60n, true],
  [String(2n ** 60n), 2n ** 60n + 1n, false],
])('%s is greater than %s: %s', (value, other, isGreater) => {
  expect(BigNum.isGreaterThan(value, other)).toBe(isGreater);
});
