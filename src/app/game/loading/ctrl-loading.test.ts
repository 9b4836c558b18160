/*
 * Drives the loading page and the spinner with simulated frames, so that no real time passes. The
 * page's tests measure how long the bar runs, where it stops and how tips change. The last test
 * covers the spinner, which must outlive a cleared mask as long as the connection stands.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { frames } from '#platform/time/time';
import { root } from '#platform/ui/ui-root';
import { createServices } from '#test/headless/create-services';
import { tapAt } from '#test/headless/display';

vi.spyOn(console, 'log').mockImplementation(() => {});

const view = () => root.children[0];

beforeAll(async () => {
  createServices();
  // Tips come from this table, and the page can only be created once its package is loaded.
  await DI.Ref.RefMgrloadingRef.preloadRef();
  await FW.UIPackageMgr.createComAsync('ui://登录/组件_加载');
});

/** Lets the bar run up to 96 percent. Returns the seconds that it took. */
function runUp(): number {
  const { CtrlLoading } = DI.CtrlMgr;
  CtrlLoading.showLoadingView();
  CtrlLoading.autoUpdateLoadingView(50, 1, 96);
  let ticks = 0;
  for (; view().tm('title').text !== '96%'; ticks++) frames.turn(50);
  // Another 100 turns of 50 ms, or five seconds, show that the bar doesn't pass its cap.
  for (let i = 0; i < 100; i++) frames.turn(50);
  expect(view().tm('title').text).toBe('96%');
  CtrlLoading.closeLoadingView();
  // A turn lasts 50 ms, so 20 of them make a second.
  return ticks / 20;
}

it('slows down towards the end, earlier on phones, and stops at its cap', () => {
  // The step halves once the bar is above 70, 80 and 90: 71 steps of 1, 19 of 0.5, 39 of 0.25 and
  // 46 of 0.125 make 175, and 175 / 20 is 8.75.
  expect(runUp()).toBeCloseTo(8.75);
  const phone = vi.spyOn(EngineMain, 'isMobile', 'get').mockReturnValue(true);
  // On phones the step also halves above 50 and 60, which takes 537 steps or 26.85 seconds.
  expect(runUp()).toBeCloseTo(26.9, 0);
  phone.mockRestore();
});

it('continues from the reported progress, and changes its tip every two seconds', () => {
  const { CtrlLoading } = DI.CtrlMgr;
  CtrlLoading.showLoadingView();
  CtrlLoading.autoUpdateLoadingView(50, 1, 96);
  // Must follow `autoUpdateLoadingView`, which sets the bar back to 0.
  CtrlLoading.updateLoadingViewProgress(40);
  const tips = Array.from({ length: 20 }, () => {
    frames.turn(2000);
    return view().tm('lb_load').text;
  });
  // Compares neighbours only, as a tip may return later.
  expect(tips.some((tip, index) => tip === tips[index - 1])).toBe(false);
  // A second call keeps the open page and its progress.
  CtrlLoading.showLoadingView();
  expect(root.children).toHaveLength(1);
  expect(Number.parseInt(view().tm('title').text, 10)).toBeGreaterThan(40);
  CtrlLoading.closeLoadingView();
});

it('keeps the spinner after a reconnection until the answer arrives', async () => {
  const { CtrlLoading } = DI.CtrlMgr;
  await FW.UIPackageMgr.createComAsync('ui://提示/组件_通用_加载中');
  const isShown = () => root.children.some(({ visible }) => visible);
  const isConnected = vi.spyOn(DI.Net, 'isConnected').mockReturnValue(true);
  const wait = () => {
    let answer = (): void => {};
    tapAt(360, 640);
    const answered = CtrlLoading.waitFor(new Promise<void>(resolve => (answer = resolve)));
    frames.turn(600);
    // Releases all keys of the mask. The spinner is cleared as well only if `isConnected` returns
    // false.
    CtrlLoading.removeLoading('', true);
    return { answer, answered };
  };
  const { answer, answered } = wait();
  expect(isShown()).toBe(true);
  answer();
  await answered;
  expect(isShown()).toBe(false);
  // Without a connection the spinner is cleared: the player has seen a message.
  isConnected.mockReturnValue(false);
  // This request is never answered, so only the lost connection can hide the spinner.
  wait();
  expect(isShown()).toBe(false);
});
