/*
 * Turns the clock by hand to check in which order queued results are shown, how long they wait,
 * and that clearing drops them.
 */
import { expect, it } from 'vitest';
import { frames } from '#platform/time/time';
import { ResultQueue } from './result-queue';

/**
 * Yields once after turning the clock, so that the part of `next` behind its `await` can run
 * before the test looks.
 */
const pass = async (time: number): Promise<void> => {
  frames.turn(time);
  await Promise.resolve();
};

it('shows results in order, with a delay between them', async () => {
  const shown: string[] = [];
  const queue = new ResultQueue<string>(result => shown.push(result));
  queue.add('a');
  queue.add('b');
  queue.next();
  await pass(999);
  queue.add('c');
  expect(shown).toEqual(['a']);
  await pass(1);
  expect(shown).toEqual(['a', 'b']);
  queue.next();
  await pass(1000);
  queue.next();
  // The queue is empty again after the last `next`, so this one is shown without a delay.
  queue.add('d');
  expect(shown).toEqual(['a', 'b', 'c', 'd']);
});

it('drops pending results on clear, including one whose delay is running', async () => {
  const shown: string[] = [];
  const queue = new ResultQueue<string>(result => shown.push(result));
  for (const result of ['a', 'b', 'c']) queue.add(result);
  queue.next();
  queue.clear();
  queue.add('of the next player');
  await pass(1000);
  expect(shown).toEqual(['a', 'of the next player']);
});
