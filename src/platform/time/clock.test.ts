/*
 * Drives a clock by hand with `turn`, so that due times follow from added milliseconds and no test
 * waits. The cases cover firing order, repetition, unusual delays, and callbacks that throw or
 * stop other timers.
 */
import { describe, expect, it, vi } from 'vitest';
import { Clock } from './clock';

describe('Clock', () => {
  it('fires equal delays in the order created, and short delays once per turn', () => {
    const clock = new Clock();
    const calls: string[] = [];
    clock.after(50, () => calls.push('a'));
    clock.after(50, () => calls.push('b'));
    const everyTurn = clock.after(1, () => calls.push('.'), -1);
    // The fourth turn reaches 64. The repeating timer was rescheduled for 49 by then, so its last
    // dot comes before the two timers due at 50.
    for (let i = 0; i < 4; i++) clock.turn(16);
    everyTurn.stop();
    clock.turn(16);
    expect(calls.join('')).toBe('....ab');
    expect(clock.size).toBe(0);
  });

  it("keeps the interval of a repeating timer, and doesn't catch up after a long pause", () => {
    const clock = new Clock();
    let calls = 0;
    clock.after(1000, () => calls++, -1);
    // 600 turns make 10 seconds; one more absorbs rounding errors in the sum.
    for (let i = 0; i < 601; i++) clock.turn(1000 / 60);
    expect(calls).toBe(10);
    // Six or more intervals pass at once, but the timer fires once and is next due 1000 ms after
    // this turn.
    clock.turn(60_000);
    clock.turn(16);
    expect(calls).toBe(11);
  });

  it.each([0, 1, 2])('ends a timer that is to fire %i times', times => {
    const clock = new Clock();
    const run = vi.fn();
    clock.after(10, run, times);
    for (let i = 0; i < 5; i++) clock.turn(10);
    // The count is checked only when a timer fires, so 0 also gives one call.
    expect([run.mock.calls.length, clock.size]).toEqual([Math.max(times, 1), 0]);
  });

  it('runs a timer of 30 days', () => {
    const clock = new Clock();
    const run = vi.fn();
    // This exceeds the 2,147,483,647 ms that a host's `setTimeout` can hold.
    clock.after(30 * 86_400_000, run);
    clock.turn(29 * 86_400_000);
    expect(run).not.toHaveBeenCalled();
    clock.turn(86_400_000);
    expect(run).toHaveBeenCalledOnce();
  });

  it('treats a delay of NaN as 0', () => {
    const clock = new Clock();
    const run = vi.fn();
    clock.after(Number.NaN, run);
    clock.after(10, run);
    clock.turn(16);
    // A due time of NaN would never compare as reached and, at the top of the heap, would also
    // hold up the second timer.
    expect(run).toHaveBeenCalledTimes(2);
  });

  it('continues after a callback that throws', () => {
    const report = vi.fn();
    vi.stubGlobal('reportError', report);
    const clock = new Clock();
    const run = vi.fn();
    clock.after(1, () => {
      throw new Error('broken');
    });
    clock.after(1, run);
    clock.turn(16);
    expect(run).toHaveBeenCalledOnce();
    expect(report).toHaveBeenCalledOnce();
    vi.unstubAllGlobals();
  });

  it("doesn't fire a timer that an earlier one of the same turn has stopped", () => {
    const clock = new Clock();
    const run = vi.fn();
    // Both timers have left the heap when this runs, so only the `stopped` flag prevents the
    // second call.
    clock.after(5, () => second.stop());
    const second = clock.after(5, run);
    clock.turn(16);
    expect(run).not.toHaveBeenCalled();
  });
});
