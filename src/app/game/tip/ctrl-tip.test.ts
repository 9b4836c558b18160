/*
 * Drives the tip controller from outside, by raising server messages and key presses, and watches
 * which of its methods or screens they reach. The controller listens for refusals and keys from
 * its construction, so only the test of the idle income has to enter it. Services are created once
 * and shared, while spies are restored before each test.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { GameStateLogin } from '#app/state/game-state-login';
import { NetSocket } from '#framework/net-socket';
import { keys } from '#platform/host/keys';
import { clock } from '#test/headless/clock';
import { createServices } from '#test/headless/create-services';

// Keeps the log quiet while the services are created. `restoreAllMocks` ends this before the first
// test.
vi.spyOn(console, 'log').mockImplementation(() => {});
beforeAll(createServices);
beforeEach(() => {
  vi.restoreAllMocks();
});

it("shows the reason for a refusal, with this edition's names of the currencies", async () => {
  const { CtrlTip } = DI.CtrlMgr;
  const tip = vi.spyOn(CtrlTip, 'showTip').mockImplementation(() => {});
  await DI.Ref.RefMgrplayerResRef.preloadRef();
  const refuse = () => NetSocket.msgEventProxy.execute('errorTips', { content: '铜币不足' });
  refuse();
  expect(tip).toHaveBeenLastCalledWith('铜币不足');
  // The code is read at each refusal, so the same message now has 铜币 replaced by the name from the
  // item table.
  vi.spyOn(DI.ModelMgr.ModelPublicData, 'vestCode', 'get').mockReturnValue(2);
  refuse();
  expect(tip).toHaveBeenLastCalledWith('铜钱不足');
});

it("doesn't show the idle income again after a reconnection", async () => {
  const { CtrlTip } = DI.CtrlMgr;
  const open = vi.fn();
  // Replaces the popup on the instance, so that only the calls to `load` are counted.
  Object.assign(CtrlTip, { StageTip: { load: open } });
  DI.CtrlMgr.CtrlMainCity.isEnterMainCity = true;
  await CtrlTip.enter();
  // This comes after `enter`, which resets the mark for skipping and registers the listener that
  // sets it.
  NetSocket.msgEventProxy.execute('starreconnect');
  CtrlTip.showOnlineTip();
  // The popup opens asynchronously. Without this wait, the check would pass even if it was about
  // to open.
  await clock.pass(100);
  expect(open).not.toHaveBeenCalled();
  // The first call used up the mark, so this one opens the popup.
  CtrlTip.showOnlineTip();
  await clock.until(() => open.mock.calls.length);
  expect(open).toHaveBeenCalledOnce();
  await CtrlTip.exit();
});

it("opens the developers' tools on test servers only, each with a new press of Alt", () => {
  const { CtrlTip } = DI.CtrlMgr;
  const openGM = vi.spyOn(CtrlTip, 'showGM').mockImplementation(() => {});
  const isTestServer = vi.spyOn(DI.ModelMgr.ModelServer, 'isTestServer', 'get').mockReturnValue(false);
  const pressAltG = () => {
    for (const key of ['AltLeft', 'KeyG']) keys.down.raise(key);
  };
  pressAltG();
  expect(openGM).not.toHaveBeenCalled();
  isTestServer.mockReturnValue(true);
  pressAltG();
  // Alt hasn't been pressed again since the last shortcut, so G alone must not open the tools a
  // second time.
  keys.down.raise('KeyG');
  expect(openGM).toHaveBeenCalledOnce();
  keys.down.raise('AltRight');
  expect(CtrlTip.hasSetKeyEvent('Alt')).toBe(true);
  keys.up.raise('AltRight');
  // The left key was never released, yet Alt no longer counts as held: both sides share one state.
  expect(CtrlTip.hasSetKeyEvent('Alt')).toBe(false);
});

it('returns to the login on any server, once the client has started', () => {
  const { GameStateMgr } = DI;
  const switchToLogin = vi.spyOn(GameStateMgr, 'switchToLogin').mockResolvedValue();
  const getRunning = vi.spyOn(GameStateMgr, 'getRunning').mockReturnValue(undefined);
  // Unlike Alt+G, F3 has to work on ordinary servers too.
  vi.spyOn(DI.ModelMgr.ModelServer, 'isTestServer', 'get').mockReturnValue(false);
  keys.down.raise('F3');
  // No state is running yet, so the key must do nothing.
  expect(switchToLogin).not.toHaveBeenCalled();
  getRunning.mockReturnValue(new GameStateLogin());
  keys.down.raise('F3');
  expect(switchToLogin).toHaveBeenCalledOnce();
});
