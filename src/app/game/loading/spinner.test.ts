/*
 * Runs the spinner against a simulated clock: device time follows the frame counter, so turning
 * frames forward is what makes the delay pass. The cases start pending answers, move the clock and
 * check whether anything under the UI root is visible.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { FW } from '#framework/fw';
import '#framework/ui/ui-package-mgr';
import { frames, setDeviceTime } from '#platform/time/time';
import { root } from '#platform/ui/ui-root';
import { tapAt } from '#test/headless/display';
import { Spinner } from './spinner';

beforeAll(async () => {
  setDeviceTime(() => frames.now);
  // Without the loaded package, the spinner can't create its component and would stay hidden in
  // every case.
  await FW.UIPackageMgr.createComAsync('ui://提示/组件_通用_加载中');
});
afterAll(() => setDeviceTime(Date.now));

const isShown = () => root.children.some(({ visible }) => visible);

function touch(): void {
  tapAt(360, 640);
}

it('appears only for late answers to requests that the player has made', async () => {
  const sign = new Spinner();
  /** Returns whether the spinner appears for an answer that takes this many milliseconds. */
  const showsFor = async (milliseconds: number) => {
    let answer = (): void => {};
    const answered = new Promise<void>(resolve => {
      answer = resolve;
    });
    sign.waitFor(answered);
    frames.turn(milliseconds);
    const wasShown = isShown();
    answer();
    await answered;
    expect(isShown()).toBe(false);
    return wasShown;
  };
  frames.turn(10_000);
  expect(await showsFor(900)).toBe(false);
  touch();
  expect(await showsFor(400)).toBe(false);
  touch();
  expect(await showsFor(600)).toBe(true);
  // This request follows a late answer, so the player waits for it, too.
  expect(await showsFor(600)).toBe(true);
  // The last late answer is now 10,000 ms old, far beyond the limit of 500 ms, so the next request
  // counts as a background one.
  frames.turn(10_000);
  expect(await showsFor(600)).toBe(false);
});

it('disappears when the connection is reported as lost', () => {
  const sign = new Spinner();
  touch();
  sign.waitFor(new Promise(() => {}));
  sign.clear();
  frames.turn(600);
  expect(isShown()).toBe(false);
});
