/*
 * Checks which load result `SkeletonSpAni` displays when loads fail, overtake each other or finish
 * after `destroy`. The tests share the `ready` mock, so its call count carries over unless it is
 * cleared.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { drawingHost } from '#platform/look/drawings/drawing-host';
import { timers } from '#platform/time/time';
import { SkeletonSpAni } from './skeleton-sp-ani';

const ready = vi.fn();
const wait = (): Promise<void> => new Promise(resolve => setTimeout(resolve, 5));

beforeAll(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

function portrait(name: string): SkeletonSpAni {
  const made = new SkeletonSpAni(name);
  // The constructor has already started loading, but the callback is still in time because
  // `initSkeletonSp` awaits before it calls it.
  made.callFunc = ready;
  return made;
}

const figures = drawingHost().packs.find(({ folder }) => folder === 'figure')!;

it('stays empty if its figure fails to load, and shows the next one', async () => {
  const load = vi.spyOn(figures, 'load').mockRejectedValue(new Error('offline'));
  const made = portrait('赵云');
  for (const pause of [1000, 3000, 9000]) {
    await wait();
    timers.turn(pause);
  }
  await wait();
  // `loadSkeletonByName` turns the rejection into `undefined`, so neither the clip nor the
  // callback is touched.
  expect([made.skeleton.clip, ready.mock.calls.length]).toEqual(['', 0]);
  load.mockRestore();
  await made.initSkeletonSp('貂蝉');
  expect([made.skeleton.clip, made.skeleton.playing, ready.mock.calls.length]).toEqual([
    'figure/貂蝉/idle/3',
    true,
    1,
  ]);
  made.destroy();
});

it('shows the figure that was requested last, and none after `destroy`', async () => {
  ready.mockClear();
  const made = portrait('赵云');
  // This is request 2, so the result of the constructor's request 1 is dropped and `ready` runs
  // once.
  await made.initSkeletonSp('关羽');
  await wait();
  expect([made.skeleton.clip, ready.mock.calls.length]).toEqual(['figure/关羽/idle/3', 1]);
  const late = made.initSkeletonSp('赵云');
  made.destroy();
  await late;
  expect(ready).toHaveBeenCalledTimes(1);
});
