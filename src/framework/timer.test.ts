/*
 * Drives timers, frame timers, frame listeners and tool sets by turning the shared frame clock by
 * hand. Since that clock outlives a test, the hooks compare the number of its entries before and
 * after each one, so a test fails if it leaves a timer or listener behind.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { frames } from '#platform/time/time';
import { frameCount } from './frame-count';
import { FrameTimer } from './frame-timer';
import { Timer } from './timer';
import { ToolSet } from './tool-set';
import { UpdateBeat } from './update-beat';

const alive = (): number => frames.size + frameCount.size;
let aliveBefore = 0;

// Compares with the earlier count instead of 0, so entries that existed before the test don't
// matter.
beforeEach(() => {
  aliveBefore = alive();
});
afterEach(() => expect(alive()).toBe(aliveBefore));

class Owner {
  /**
   * A `function`, not an arrow function, so that `this` is the caller the timer passes. Returning
   * it lets a test check it.
   */
  readonly tick = vi.fn(function (this: unknown) {
    return this;
  });
}

it('waits for `start`, then calls the function on its caller as often as requested', () => {
  const owner = new Owner();
  const timer = Timer.getTimer(owner.tick, owner, 100, 2);
  frames.turn(1000);
  expect(owner.tick).not.toHaveBeenCalled();
  timer.start();
  // Restarts the timer instead of adding a second one, so there are two calls below, not four.
  timer.start();
  expect(timer.Time).toBe(100);
  for (let i = 0; i < 5; i++) frames.turn(100);
  expect(owner.tick).toHaveBeenCalledTimes(2);
  expect(owner.tick).toHaveReturnedWith(owner);
  expect(timer.Time).toBe(0);
});

it('shows the time left, rounded up to seconds', () => {
  const timer = Timer.getTimer(undefined, null, 3_725_000);
  timer.start();
  expect(timer.getTime()).toBe('01:02:05');
  // Leaves 500 ms, which round up to one second. The countdown shows zero only once the time is
  // really over.
  frames.turn(3_724_500);
  expect(timer.getTime()).toBe('00:00:01');
  frames.turn(500);
  expect(timer.getTime()).toBe('00:00:00');
});

it('can be started again from its last call', () => {
  const tick = vi.fn(() => {
    // The mock records a call before running this, so the first and second calls restart the timer
    // and the third doesn't. It works because `fire` resets the timer before its last callback; a
    // reset afterwards would cancel the new start.
    if (tick.mock.calls.length < 3) timer.start();
  });
  const timer = Timer.getTimer(tick, null, 10);
  timer.start();
  for (let i = 0; i < 9; i++) frames.turn(10);
  expect(tick).toHaveBeenCalledTimes(3);
});

it('stays destroyed until `init` is called or its flag is cleared', () => {
  const tick = vi.fn();
  const timer = Timer.getTimer(tick, null, 10, -1);
  timer.start();
  timer.destroy();
  timer.start();
  frames.turn(10);
  expect(tick).not.toHaveBeenCalled();
  // Clearing the flag is enough, since `destroy` keeps the callback, delay and repeat count.
  timer.destroyed = false;
  timer.start();
  frames.turn(10);
  expect(tick).toHaveBeenCalledTimes(1);
  // `init` also stops the endless 10 ms timer. That one would be due at the second turn of 5 ms
  // and make a third call.
  timer.init(tick, null, 5).start();
  frames.turn(5);
  frames.turn(5);
  expect(tick).toHaveBeenCalledTimes(2);
});

it('counts frames, however long they take', () => {
  const tick = vi.fn();
  FrameTimer.getFrameTimer(tick, null, 2, 2).start();
  // The calls come at the second and fourth frames. The 500 ms count as a single frame, and the
  // last two frames find the timer finished.
  for (const elapsed of [16, 500, 1, 1, 16, 16]) frames.turn(elapsed);
  expect(tick).toHaveBeenCalledTimes(2);
});

it('stops all timers of one caller', () => {
  const [gone, other] = [new Owner(), new Owner()];
  Timer.getTimer(gone.tick, gone, 10, -1).start();
  FrameTimer.getFrameTimer(gone.tick, gone, 1, -1).start();
  Timer.getTimer(other.tick, other, 10).start();
  // Reaches the frame timer too, because both kinds are registered under their caller in the same
  // index.
  Timer.stopTimerByCaller(gone);
  frames.turn(10);
  expect(gone.tick).not.toHaveBeenCalled();
  expect(other.tick).toHaveBeenCalledTimes(1);
});

it('calls a listener every frame until it or its caller is removed', () => {
  const [one, two] = [vi.fn(), vi.fn()];
  const listener = UpdateBeat.addListener(one, one);
  UpdateBeat.addListener(two, two);
  frames.turn(16);
  UpdateBeat.removeListener(listener);
  frames.turn(17);
  UpdateBeat.removeListenerByCaller(two);
  frames.turn(18);
  expect(one.mock.calls).toEqual([[16]]);
  expect(two.mock.calls).toEqual([[16], [17]]);
});

it('removes the timers of a set by kind, one by one, or all', () => {
  const set = ToolSet.createToolSet();
  const calls: string[] = [];
  // Turns one full interval and returns what ran, in order.
  const turn = (): string => {
    calls.length = 0;
    frames.turn(10);
    return calls.join(' ');
  };
  // A delay fires only once, so it has to be added again before each turn that needs one.
  const addDelays = (): void => {
    set.addDelay(10, () => calls.push('delay'), null);
  };
  const second = set.addTimer(10, () => calls.push('second'), null);
  set.addTimer(10, () => calls.push('repeat'), null);
  const self = set.addTimer(
    10,
    () => {
      calls.push('self');
      // Removes the timer from within its own callback, which must not disturb the timers due
      // after it in the same frame.
      set.removeTimer(self);
    },
    null,
  );
  set.addUpdateFrame(elapsed => calls.push(`frame ${elapsed}`), null);
  addDelays();
  // Equal delays fire in the order started. The frame listener comes last, although it was added
  // before the delay.
  expect(turn()).toBe('second repeat self delay frame 10');
  set.removeTimer(second);
  addDelays();
  set.removeAllDelay();
  expect(turn()).toBe('repeat frame 10');
  addDelays();
  set.removeAllTimer();
  // `removeAllTimer` leaves delays and frame listeners alone, just as `removeAllDelay` spared the
  // repeating timer above.
  expect(turn()).toBe('delay frame 10');
  addDelays();
  ToolSet.destroyToolSet(set);
  ToolSet.destroyToolSet(undefined);
  expect(turn()).toBe('');
});
