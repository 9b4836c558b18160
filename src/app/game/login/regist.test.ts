/*
 * Drives the role creation screen with simulated taps in a local game that is entered once for all
 * tests. Covered are taps under the loading view, repeated taps during a creation, and a retry
 * after a lost answer. The last two replace model calls with spies, so they count calls instead of
 * creating a role.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { middleOf, tapAt } from '#test/headless/display';
import { openScreen } from '#test/headless/open';
import { playOn, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

beforeAll(() => LocalGame.enter());

it('ignores taps while the loading page covers it', async () => {
  const com = await openScreen(DI.CtrlMgr.CtrlLogin.regist);
  const { x, y } = middleOf(com.tm('btn_female'));
  await DI.Ref.RefMgrloadingRef.preloadRef();
  await FW.UIPackageMgr.createComAsync('ui://登录/组件_加载');
  DI.CtrlMgr.CtrlLoading.showLoadingView();
  tapAt(x, y);
  expect(com.tmc('性别').selectedPage).toBe('男');
  DI.CtrlMgr.CtrlLoading.closeLoadingView();
  await playOn(1000);
  tapAt(x, y);
  expect(com.tmc('性别').selectedPage).toBe('女');
});

it('creates one role even if the player taps more buttons meanwhile', async () => {
  // This promise never settles, so the first creation stays pending while the other taps arrive.
  const create = vi.spyOn(DI.ModelMgr.ModelLogin, 'playerRegist').mockReturnValue(new Promise(() => {}));
  const com = await openScreen(DI.CtrlMgr.CtrlLogin.regist);
  for (const key of ['按钮_开始游戏', 'btn_female', '按钮_随机', '按钮_开始游戏']) await tap(com.tm(key));
  await screensSettled();
  expect(create).toHaveBeenCalledOnce();
});

it('enters with a role whose creation succeeded although the answer was lost', async () => {
  const { ModelLogin } = DI.ModelMgr;
  const create = vi.spyOn(ModelLogin, 'playerRegist').mockResolvedValue({ errMsg: 'error' });
  const enter = vi.spyOn(DI.GameStateMgr, 'entenGame').mockResolvedValue(true);
  const com = await openScreen(DI.CtrlMgr.CtrlLogin.regist);
  // An answer without `rsp` counts as a failure, which unlocks the button for the second tap.
  await tap(com.tm('按钮_开始游戏'));
  expect(enter).not.toHaveBeenCalled();
  // Forgets the first attempt's call but keeps the mocked answer, so the 0 below refers to the
  // second tap alone.
  create.mockClear();
  ModelLogin.roleLogin = { playerId: 7 } as typeof ModelLogin.roleLogin;
  await tap(com.tm('按钮_开始游戏'));
  expect([create.mock.calls.length, enter.mock.calls.length]).toEqual([0, 1]);
});
