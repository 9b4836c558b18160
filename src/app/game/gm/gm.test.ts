/*
 * Types commands into the GM console of a local game and checks the tips, the battles and whether
 * the console closes. Calls that would leave the test's surroundings, such as the switch to the
 * login screen, are replaced by mocks. The game is shared by all tests, while the console is shown
 * again before each.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { List } from '#platform/ui/list';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { commonVoucher } = Item;
let game: LocalGame;

const { loadGuideBattle, testCom, switchToLogin } = {
  loadGuideBattle: vi.fn(),
  testCom: vi.fn(),
  switchToLogin: vi.fn(),
};

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['gm', 'battle', 'guide'] });
  const { CtrlBattle, CtrlMainCity } = DI.CtrlMgr;
  vi.spyOn(CtrlBattle.guideBattle, 'load').mockImplementation(loadGuideBattle);
  vi.spyOn(CtrlMainCity.mainCityEcs, 'getMapEcs').mockReturnValue({ testCom } as never);
  vi.spyOn(DI.GameStateMgr, 'switchToLogin').mockImplementation(switchToLogin);
});

beforeEach(async () => {
  // Forgets the recorded calls but keeps the implementations set in `beforeAll`.
  vi.clearAllMocks();
  DI.CtrlMgr.CtrlTip.showGM();
  await screensSettled();
});

const com = () => DI.CtrlMgr.CtrlTip.gm.ui!.com;

async function enter(command: string): Promise<void> {
  com().tm('文本_GM').text = command;
  await tap(com().tm('按钮_确定'));
}

it("lists the server's commands, and restores the last one", async () => {
  await tap(com().tm('list', List).getChildAt(1));
  // The space at the end lets the tester type the arguments right away.
  expect(com().tm('文本_GM').text).toBe('remove ');
  const before = game.player.count(commonVoucher);
  await enter(`add ${commonVoucher} 5`);
  expect([game.player.count(commonVoucher), game.tips]).toEqual([before + 5, ['成功！']]);
  DI.CtrlMgr.CtrlTip.gm.unload();
  DI.CtrlMgr.CtrlTip.showGM();
  await screensSettled();
  // The text survives the unloading because the layer's class holds it, not its instance.
  expect(com().tm('文本_GM').text).toBe(`add ${commonVoucher} 5`);
});

// The last two reasons answer commands that the client does not know and submits to the server.
it.each([
  ['', '请输入命令'],
  ['guide 3', '输入错误'],
  ['guide 0 1', '输入错误'],
  ['duanxian', '输入错误'],
  ['cameraTo 0', '输入错误'],
  ['guideBattle 3', '输入错误'],
  ['add 200001 -5', '命令参数错误'],
  ['fly', '没有这个命令'],
])('stays open after "%s" and shows the reason', async (command, tip) => {
  await enter(command);
  expect([game.tips, DI.CtrlMgr.CtrlTip.gm.isLoad]).toEqual([[tip], true]);
});

// Buildings count from 0, so index 2 in `cameraTo 0 2` is 转生神坛.
it.each([
  ['guideBattle', loadGuideBattle, [{ isTest: true }]],
  ['cameraTo 0 2', testCom, ['按钮_转生神坛']],
  ['duanxian 1', switchToLogin, []],
])('closes after "%s"', async (command, called, values) => {
  await enter(command);
  expect(DI.CtrlMgr.CtrlTip.gm.isLoad).toBe(false);
  await expect.poll(() => called).toHaveBeenCalledExactlyOnceWith(...values);
});

// `battle` without a stage sends none and still gets a battle.
it.each([
  ['battle', 802510],
  ['battle 31000001', 31000001],
  ['guideBattle 1', 33000001],
])('closes after "%s" and opens the battle', async (command, stageRefId) => {
  await enter(command);
  await expect.poll(() => game.battles).toMatchObject([{ report: { stageRefId } }]);
  expect(DI.CtrlMgr.CtrlTip.gm.isLoad).toBe(false);
});

it('continues the guide at any step', async () => {
  await enter('guide 3 2');
  // The command counts steps from 1 and the saved step from 0, so step 2 is saved as 1.
  expect([DI.ModelMgr.ModelGuide.savedStep(3), DI.CtrlMgr.CtrlGuide.debugGuide]).toEqual([1, true]);
});

it("shows the server's day and stays open", async () => {
  const lines = com().tm('list', List).children;
  await tap(lines.find(line => line.find('文本_说明')!.text.includes('serverDay'))!);
  // Choosing the line enters `serverDay` with a space at the end, which must not prevent the
  // match.
  await tap(com().tm('按钮_确定'));
  expect(game.tips).toEqual([expect.stringMatching(/ 开服天数:31 季节: [1-4]$/)]);
});
