/*
 * Plays the mini-games through a headless client and checks that each way out of them leads to the
 * right screen. All tests share one client and run in order: the first registers the player whom
 * the others use, and stages won in one test count in later ones. Most tests start a game by a
 * direct request to the controller, then tap and read as a player would.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CtrlMainCity } from '#app/game/main-city/ctrl-main-city';
import { BattleDataDefendZombie } from '#features/defendZombie/defend-battle';
import { FW } from '#framework/fw';
import { storage } from '#platform/host/storage';
import { Client } from './headless/client';
import { isOpen } from './headless/open';
import {
  type Finger,
  idleFinger,
  marksman,
  playStage,
  runner,
  seedRandom,
  walker,
} from './headless/play-small-game';

let client: Client;

beforeAll(async () => {
  // Number 3 is `GunMaster` in the table below, the game that the first test expects after
  // registration.
  vi.stubEnv('FIRST_GAME', '3');
  client = await Client.start();
});
// Each test begins with the same seed, so its random course doesn't depend on how many numbers
// earlier tests drew.
beforeEach(() => seedRandom(7));

/**
 * Both conditions count: the controller must have entered the city, and its screen must be open.
 */
const isInCity = () => DI.CtrlMgr.CtrlMainCity.isEnterMainCity && isOpen('MainCity');

it("a new player starts with the build's mini-game and can leave it for the city", async () => {
  await client.register();
  await client.tap('Login.btn_login');
  await client.tap('Regist.按钮_开始游戏');
  await client.reads('点哪射哪');
  await client.tap('GunMaster.btn_exit');
  await client.sees('MainUITop.角色资源栏.btn_role');
  expect(DI.CtrlMgr.CtrlMainCity.isPassFirstMiniFlag2()).toBe(false);
});

it("a mini-game that fails to download doesn't block the city", async () => {
  storage.remove(CtrlMainCity.passFirstMiniKey2);
  const { UIPackageMgr } = FW;
  // Taken before the spy replaces the method. Otherwise the mock would call itself for every other
  // package.
  const load = UIPackageMgr.loadByPkgNameAsync.bind(UIPackageMgr);
  const download = vi
    .spyOn(UIPackageMgr, 'loadByPkgNameAsync')
    .mockImplementation(name => (name === '突出尸围' ? Promise.reject(new Error('offline')) : load(name)));
  const report = vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
  const enterCity = vi.spyOn(DI.CtrlMgr.CtrlMainCity, 'try2MainCity');
  await DI.CtrlMgr.CtrlMainCity.requestMiniGameState_(1, false, true);
  // The player may still be in the city from the test before, so `isInCity` alone could hold at
  // once. The recorded call proves that the city was entered anew.
  await client.until(() => enterCity.mock.calls.length && isInCity(), 'the city');
  expect(isOpen('ZombieGame')).toBe(false);
  // The client lives on, and the next tests need the package that was refused here.
  for (const spy of [download, report, enterCity]) spy.mockRestore();
});

interface Game {
  name: string;
  number: number;
  finger: Finger;
  /** Button that leaves the result screen. */
  exit: string;
}

const games: Game[] = [
  { name: 'ZombieGame', number: 1, finger: runner, exit: 'btn_exit' },
  { name: 'DefendZombie', number: 2, finger: walker, exit: '按钮_退出' },
  { name: 'GunMaster', number: 3, finger: marksman, exit: '按钮_退出' },
];

describe.each(games)('$name', ({ name, number, finger, exit }) => {
  // Each game is played twice: an idle finger loses, the game's own finger wins. Only a win may
  // set the flag that the first mini-game is passed.
  it.each([
    { how: 'lost', by: idleFinger, result: 'Fail', isPassed: false },
    { how: 'won', by: finger, result: 'Win', isPassed: true },
  ])('can be $how and then leads to the city', async ({ by, result, isPassed }) => {
    // A win in an earlier run would otherwise still count as passed, and the next lost game
    // expects `false`.
    storage.remove(CtrlMainCity.passFirstMiniKey2);
    await DI.CtrlMgr.CtrlMainCity.requestMiniGameState_(number, false, true);
    await client.sees(`${name}.btn_exit`);
    expect(await playStage(by)).toBe(`${name}Result${result}`);
    await client.reads('进入主城');
    await client.tap(`${name}Result${result}.${exit}`);
    await client.until(() => !isOpen(name) && isInCity(), 'the city');
    expect(DI.CtrlMgr.CtrlMainCity.isPassFirstMiniFlag2()).toBe(isPassed);
  });
});

it('a stage pauses while the client is in the background', async () => {
  await DI.CtrlMgr.CtrlMainCity.requestMiniGameState(2, true);
  await client.sees('DefendZombie.btn_exit');
  client.touch({ x: 360, y: 700 });
  expect(BattleDataDefendZombie.instance.isRunning).toBe(true);
  // Returning to the foreground doesn't resume the stage. It shows the hint to drag again and
  // stands still until the next touch.
  FW.FWEvent.dispatchOnHide();
  FW.FWEvent.dispatchOnShow();
  await client.reads('拖动手指走位');
  expect(BattleDataDefendZombie.instance.isRunning).toBe(false);
  client.touch({ x: 360, y: 700 });
  expect(BattleDataDefendZombie.instance.isRunning).toBe(true);
  // Ends the stage without a result, so that the next test starts from the city.
  DI.CtrlMgr.CtrlDefendZombie!.closeBattle();
  await client.until(() => !isOpen('DefendZombie'), 'the city');
});

it('all mini-games can be started from the city, and closing them returns there', async () => {
  vi.spyOn(DI.ModelMgr.ModelPublicData.versionData, 'getMiniGameType').mockReturnValue('all');
  // Watches for a new entry into the city, which must not happen here.
  const enterCity = vi.spyOn(DI.CtrlMgr.CtrlMainCity, 'try2MainCity');
  await client.tap('MainUIChat.按钮_功能_小游戏入口');
  await client.tap('ZombieGame.hint.games.btn_game_2');
  await client.tap('DefendZombie.hint.games.btn_game_3');
  await client.sees('GunMaster.btn_exit');
  expect(await playStage(marksman)).toBe('GunMasterResultWin');
  await client.tap('GunMasterResultWin.按钮_下一关');
  // The first stage was won in an earlier test.
  await client.reads('第3关');
  await client.sees('GunMaster.btn_exit');
  // A running stage asks for confirmation.
  client.touch({ x: 360, y: 700 });
  await client.tap('GunMaster.btn_exit');
  await client.reads('现在离开');
  // In this dialog 取消 is the button that leaves: the game closes after it.
  await client.tap('ProxyTip.按钮_取消');
  await client.until(() => !isOpen('GunMaster'), 'the city');
  // The city stayed loaded behind the games, so closing them must not run its entry again.
  expect(enterCity).not.toHaveBeenCalled();
});

it('returns to the login if neither the mini-game nor the city opens', async () => {
  const { UIPackageMgr } = FW;
  const create = UIPackageMgr.createComAsync.bind(UIPackageMgr);
  // Creating either screen yields `undefined` instead of an error, while other addresses still
  // work. These spies stay in place, so a test added after this one couldn't open the city.
  vi.spyOn(UIPackageMgr, 'createComAsync').mockImplementation(async (address, ...others) =>
    /组件_突出尸围|组件_主城/.test(address) ? undefined : create(address, ...others),
  );
  vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
  await DI.CtrlMgr.CtrlMainCity.requestMiniGameState_(1, false, true);
  await client.sees('Login.btn_login');
});
