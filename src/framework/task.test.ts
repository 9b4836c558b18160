/*
 * Measures the waits of `Task` in frames that the tests turn by hand, so the results don't depend
 * on real time. The last test checks the order in which `TaskQueue` runs its tasks and that a
 * failure doesn't block it.
 */
import { expect, it } from 'vitest';
import { frames } from '#platform/time/time';
import { Task } from './task';
import { TaskQueue } from './task-queue';

const task = Task.instance;

/** Advances frames of 10 ms until the promise resolves. Returns the number of frames. */
async function framesUntil(wait: Promise<void>): Promise<number> {
  let ended = false;
  void wait.then(() => {
    ended = true;
  });
  // The promise must resolve, as the loop has no other end. The count is returned before a frame
  // is turned, so a promise that is already resolved gives 0.
  for (let count = 0; ; count++) {
    // Lets pending promise callbacks run first; otherwise `ended` would be seen a frame too late.
    await new Promise(setImmediate);
    if (ended) return count;
    frames.turn(10);
  }
}

it.each([
  { name: 'a delay', wait: () => task.delay(25), frames: 3 },
  { name: 'no frame', wait: () => task.delayFrame(0), frames: 1 },
  { name: 'a frame', wait: () => task.delayFrame(1), frames: 1 },
  { name: 'many frames', wait: () => task.delayFrame(30), frames: 30 },
  { name: 'what holds already', wait: () => task.waitUntil(() => true), frames: 0 },
  {
    name: 'what never holds, with a limit',
    // The interval of 5 ms is shorter than a frame, so there is one check per frame until 200
    // frames of 10 ms reach the limit.
    wait: () => task.waitUntil(() => false, null, 5, 2000),
    frames: 200,
  },
])('waits $frames frames for $name', async ({ wait, frames: expected }) => {
  expect(await framesUntil(wait())).toBe(expected);
});

it('calls the predicate on its caller, once per interval, until it returns true', async () => {
  const flight = {
    asked: 0,
    arrived(): boolean {
      return ++this.asked > 3;
    },
  };
  // The checks at 0, 20 and 40 ms return false and the one at 60 ms returns true, hence 6 frames.
  expect(await framesUntil(task.waitUntil(flight.arrived, flight, 20))).toBe(6);
});

it('rejects if its predicate throws', async () => {
  const broken = task.waitUntil(() => {
    throw new Error('broken');
  });
  await expect(broken).rejects.toThrow('broken');
});

it('runs queued tasks one after another, also after a failure', async () => {
  const queue = new TaskQueue();
  const steps: string[] = [];
  const open = (name: string) => async (): Promise<string> => {
    steps.push(`open ${name}`);
    // Gives the other tasks a chance to run in between, which would show in `steps`.
    await new Promise(setImmediate);
    steps.push(`opened ${name}`);
    if (name === 'b') throw new Error('no package');
    return name;
  };
  const results = Promise.allSettled(['a', 'b', 'c'].map(name => queue.queue(null, open(name))));
  // Already true here, because `queue` counts a task before its first `await`.
  expect(queue.getIsRunning()).toBe(true);
  expect((await results).map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
  expect(steps).toEqual(['open a', 'opened a', 'open b', 'opened b', 'open c', 'opened c']);
  expect(queue.getIsRunning()).toBe(false);
  const owner = { name: 'd' };
  const ownName = function (this: typeof owner): string {
    return this.name;
  };
  expect(await queue.queue(owner, ownName)).toBe('d');
});
