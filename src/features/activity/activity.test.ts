import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { LocalGame } from '#test/net/local-game';
import { ActivityNewYearType2 } from './festivals';
import type { CtrlActivity } from './index';

let ctrl: CtrlActivity;
const packs = { isLoad: false, load: vi.fn() };

beforeAll(async () => {
  await LocalGame.enter();
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlActivity!;
  Reflect.set(ctrl, 'superGift', packs);
});

beforeEach(() => {
  packs.load.mockClear();
  ctrl.AUTO_OPEN = false;
});

function lookAtRewards(isLooking: boolean): void {
  vi.spyOn(DI.CtrlMgr.CtrlTip.rewardGet, 'isLoad', 'get').mockReturnValue(isLooking);
}

it('offers the packs at once as long as nobody has recruited', () => {
  lookAtRewards(true);
  ctrl.openSuperGiftAct(true);
  expect(packs.load.mock.calls).toEqual([[true]]);
});

it('offers them later when the player looks at what he has won', async () => {
  await import('../summon');
  await DI.CtrlMgr.getCtrlSummon();
  lookAtRewards(true);
  ctrl.openSuperGiftAct('first');
  ctrl.openSuperGiftAct('second');
  expect(packs.load).not.toHaveBeenCalled();

  const isGuideRunning = vi.spyOn(DI.CtrlMgr.CtrlGuide, 'isGuideRunning').mockReturnValue(true);
  ctrl.openSuperGiftAct('third');
  ctrl.checkOpenSuperGift();
  isGuideRunning.mockRestore();
  ctrl.checkOpenSuperGift();
  ctrl.checkOpenSuperGift();
  expect(packs.load.mock.calls).toEqual([['second']]);
});

it.each([
  [ActivityNewYearType2.leiChong, 'activitySweepingDayRecharge'],
  [undefined, 'activitySweepingDayMain'],
  ['activityNewYearGift' as never, 'activitySweepingDayMain'],
])('a festival has a screen for each page: %s', (page, name) => {
  const load = vi.fn();
  Reflect.set(ctrl, name, { load });
  ctrl.showLayerActivitySweepingDay(page, 3);
  expect(load).toHaveBeenCalledWith({ toPage: 3 });
});
