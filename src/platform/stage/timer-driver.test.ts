/*
 * Checks on faked time that a driven clock calls back punctually after idling and beyond the
 * `setTimeout` limit.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Clock } from '../time/clock';
import { driveTimers } from './timer-driver';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('fires on time, also after the clock had no timers for a while', () => {
  const clock = new Clock();
  driveTimers(clock);
  vi.advanceTimersByTime(5000);
  const late = vi.fn();
  const soon = vi.fn();
  // Due at 6000 ms, as 5000 passed idle. `soon`, due at 5400, must replace the pending timeout.
  clock.after(1000, late);
  vi.advanceTimersByTime(300);
  clock.after(100, soon);
  vi.advanceTimersByTime(99);
  expect(soon).not.toHaveBeenCalled();
  vi.advanceTimersByTime(2);
  expect(soon).toHaveBeenCalledOnce();
  expect(late).not.toHaveBeenCalled();
  vi.advanceTimersByTime(600);
  expect(late).toHaveBeenCalledOnce();
});

it('supports delays that are longer than a browser allows', () => {
  const clock = new Clock();
  driveTimers(clock);
  const run = vi.fn();
  // At 2,592,000,000 ms this exceeds 2 ** 31 - 1, so the driver wakes after about 24.8 days and
  // waits again.
  clock.after(30 * 86_400_000, run);
  vi.advanceTimersByTime(29 * 86_400_000);
  expect(run).not.toHaveBeenCalled();
  vi.advanceTimersByTime(86_400_000);
  expect(run).toHaveBeenCalledOnce();
});
