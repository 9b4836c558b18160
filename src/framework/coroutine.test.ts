/*
 * Drives coroutines by hand, with generators that record how far they got, to check waiting,
 * nesting, cancelling and failing.
 */
import { expect, it, vi } from 'vitest';
import { Coroutine, type Steps } from './coroutine';

it('goes on from wait to wait, also inside nested steps, and calls `onEnd` once', () => {
  const seen: string[] = [];
  const end = vi.fn();
  let isReady = false;
  function* inner(): Steps {
    seen.push('inner');
    yield () => isReady;
  }
  function* outer(): Steps {
    yield* inner();
    seen.push('outer');
  }
  const coroutine = Coroutine.getOrCreate(outer(), end).start();
  coroutine.update();
  expect([seen, end.mock.calls.length]).toEqual([['inner'], 0]);
  isReady = true;
  coroutine.update();
  coroutine.update();
  coroutine.recover();
  expect([seen, end.mock.calls.length]).toEqual([['inner', 'outer'], 1]);
});

it.each([
  ['from outside', false],
  ['by a step of its own', true],
])('runs its `finally` blocks when it is cancelled %s', (_who, byItself) => {
  const seen: string[] = [];
  let coroutine: Coroutine;
  function* steps(): Steps {
    try {
      // While `start` runs, the variable is still undefined, so the steps pause here until
      // `update` is called after the assignment.
      yield () => coroutine;
      // A running generator can't be closed, so `recover` only marks the end here; the `finally`
      // block runs after the next `yield`.
      if (byItself) coroutine.recover();
      yield () => false;
      seen.push('never');
    } finally {
      seen.push('put away');
    }
  }
  coroutine = Coroutine.getOrCreate(steps(), () => seen.push('end')).start();
  coroutine.update();
  if (!byItself) coroutine.recover();
  coroutine.update();
  expect(seen).toEqual(['put away', 'end']);
});

it('ends when a step throws', () => {
  const end = vi.fn();
  function* steps(): Steps {
    yield () => true;
    throw new Error('broken');
  }
  // The first wait is met at once, so the error already leaves `start`.
  expect(() => Coroutine.getOrCreate(steps(), end).start()).toThrow('broken');
  expect(end).toHaveBeenCalledOnce();
});
