/*
 * Drives the frame loop with made-up times, so that frame rates, skipped time and resting can be
 * checked without waiting.
 */
import { expect, it, vi } from 'vitest';
import { Clock } from '../time/clock';
import { FrameLoop } from './frame-loop';

function drawFor(seconds: number, { rate, display }: { rate: number; display: number }): FrameLoop {
  const loop = new FrameLoop(new Clock());
  loop.rate = rate;
  // Simulates one call per display refresh, starting at 0 ms; the loop itself decides which of
  // them count.
  for (let frame = 0; frame < seconds * display; frame++) loop.turn((frame * 1000) / display);
  return loop;
}

it.each([
  { rate: 60, display: 60, drawn: 600 },
  { rate: 60, display: 90, drawn: 600 },
  { rate: 60, display: 144, drawn: 600 },
  { rate: 30, display: 60, drawn: 300 },
  { rate: 60, display: 40, drawn: 400 },
])('draws $rate frames per second on a display of $display Hz, if possible', ({ drawn, ...speeds }) => {
  expect(Math.abs(drawFor(10, speeds).count - drawn)).toBeLessThanOrEqual(2);
});

it('skips the time that has passed while the page was hidden', () => {
  const clock = new Clock();
  const loop = new FrameLoop(clock);
  loop.turn(1000);
  loop.turn(1016);
  // The first turn adds nothing, the second 16 ms, and this one 250 ms instead of 58,984.
  loop.turn(60_000);
  expect(clock.now).toBe(16 + 250);
});

it.each([
  { isWaiting: false, hasChanged: true, drawn: 50 },
  { isWaiting: true, hasChanged: true, drawn: 10 },
  { isWaiting: false, hasChanged: false, drawn: 10 },
])('draws fewer frames while the player waits or nothing changes, but time continues: %o', state => {
  // Holds the callback that the loop requested last. The stub must be in place before `run`, which
  // requests its first frame at once.
  let onFrame: FrameRequestCallback = () => {};
  vi.stubGlobal('requestAnimationFrame', (callback: FrameRequestCallback) => {
    onFrame = callback;
  });
  const loop = new FrameLoop(new Clock());
  const draw = vi.fn();
  loop.run(draw, () => state.hasChanged);
  loop.isWaiting = state.isWaiting;
  // 50 frames, 20 ms apart, are all due at 60 per second. At rest, only those at 1000, 1100 and so
  // on up to 1900 are drawn.
  for (let time = 1000; time < 2000; time += 20) onFrame(time);
  vi.unstubAllGlobals();
  expect([loop.count, draw.mock.calls.length]).toEqual([50, state.drawn]);
});
