/*
 * Checks two promises of the activity controller: the gift packs open once and wait for other
 * windows, and a festival request reaches the right page. Mocked windows are set on the
 * controller, so the tests count calls to load instead of looking at screens.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { clock } from '#test/headless/clock';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { ActivityNewYearType2 } from './fair/page-names';
import type { CtrlActivity } from './index';

let ctrl: CtrlActivity;
const packs = { isLoad: false, load: vi.fn() };

beforeAll(async () => {
  await LocalGame.enter({ showsRewards: true });
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlActivity!;
  Reflect.set(ctrl, 'superGift', packs);
});

it('opens the packs once, after the reward window and any guide have closed', async () => {
  const { CtrlTip } = DI.CtrlMgr;
  const { rewardGet } = CtrlTip;
  CtrlTip.showRewardGet([{ refId: Currency.diamonds, number: 5 }]);
  await screensSettled();
  // Two requests are made, yet the last assertion accepts a single call of load.
  for (let time = 0; time < 2; time++) ctrl.openSuperGiftAct(true);
  await clock.pass(1000);
  ctrl.checkOpenSuperGift();
  expect(packs.load).not.toHaveBeenCalled();

  const isGuideRunning = vi.spyOn(DI.CtrlMgr.CtrlGuide, 'isGuideRunning').mockReturnValue(true);
  // The reward window is now gone, but the guide is reported as running, so the packs must still
  // wait.
  rewardGet.unload();
  await screensSettled();
  await clock.pass(1000);
  expect(packs.load).not.toHaveBeenCalled();
  isGuideRunning.mockRestore();
  // Nobody asks again after the guide ends: time alone must bring the packs up.
  await clock.pass(1000);
  expect(packs.load.mock.calls).toEqual([[true]]);
});

// The last row passes a name that has no page here and expects the main page, as with undefined.
it.each([
  [ActivityNewYearType2.leiChong, 'activitySweepingDayRecharge'],
  [undefined, 'activitySweepingDayMain'],
  ['activityNewYearGift' as never, 'activitySweepingDayMain'],
])('a festival opens the requested page, or else its main page: %s', (page, name) => {
  const load = vi.fn();
  Reflect.set(ctrl, name, { load });
  ctrl.showLayerActivitySweepingDay(page, 3);
  expect(load).toHaveBeenCalledWith({ toPage: 3 });
});
