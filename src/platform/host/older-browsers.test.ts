/*
 * Runs the same array calls three times: with the engine's own functions, after deleting them, and
 * with the polyfills in their place. The first results are the expected ones, so the polyfills are
 * measured against the engine itself.
 */
import { expect, it } from 'vitest';

const numbers = [3, 1, 2, 1];
const isOne = (value: number) => value === 1;

/**
 * A function, so that each call looks the methods up again. `numbers` comes last to show that no
 * method changed its source.
 */
const answers = () => [
  numbers.findLast(isOne),
  numbers.findLast(value => value > 3),
  numbers.findLastIndex(isOne),
  numbers.findLastIndex(value => value > 3),
  numbers.toReversed(),
  numbers.toSorted(),
  numbers.toSorted((left, right) => right - left),
  numbers.toSpliced(1, 2, 7, 8, 9),
  numbers.toSpliced(2),
  numbers.with(0, 5),
  numbers.with(1, 5),
  numbers.with(-1, 5),
  Uint8Array.of(3, 1, 2).toSorted(),
  Uint8Array.of(3, 1, 2).findLast(isOne),
  numbers,
];

it('adds missing functions to older browsers', async () => {
  const expected = answers();
  for (const prototype of [Array.prototype, Object.getPrototypeOf(Uint8Array.prototype)]) {
    for (const name of ['findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']) {
      Reflect.deleteProperty(prototype, name);
    }
  }
  Reflect.deleteProperty(AbortSignal, 'timeout');
  expect(answers).toThrow(TypeError);
  // Imported only here, because the polyfills fill in just what is absent while their module runs.
  await import('./older-browsers');
  expect(answers()).toEqual(expected);
  expect(Object.keys(numbers)).toEqual(['0', '1', '2', '3']);

  const signal = AbortSignal.timeout(10);
  await new Promise(resolve => signal.addEventListener('abort', resolve));
  expect(signal.reason.name).toBe('TimeoutError');
});
