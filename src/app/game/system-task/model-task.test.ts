/*
 * Checks how `ModelTask` decides whether a function is unlocked, which text the player reads, and
 * what a jump opens or closes. The tests share one local game, and `reach` sets the levels that
 * the conditions are compared with. Where the outcome should depend on a function's row alone,
 * `isBuilt` is replaced, because a function that isn't implemented gets the condition
 * `inDevelopment` instead of its own.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { PLAYER_RES } from '#app/enum/goods';
import type { Condition } from '#app/ref/row-shapes';
import { openedScreens } from '#app/utils/opened-screens';
import { FW } from '#framework/fw';
import { clock } from '#test/headless/clock';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { ModelTask } from './model-task';

const model = ModelTask.instance;
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
});

/**
 * Sets both levels together, so that no case depends on a value left by an earlier one.
 */
function reach(level: number, vipLevel: number): void {
  game.change(player => Object.assign(player.role, { level, vipLevel }));
}

const level = (value: number): Condition => ({ type: 'res', subType: PLAYER_RES.LEVEL, value });
const vip = (value: number): Condition => ({ type: 'res', subType: PLAYER_RES.VIP_LEVEL, value });
/**
 * Holds as soon as the player has a hero of level 1, whatever `reach` sets.
 */
const heroLevel: Condition = { type: 'monsterLevel', value: 1 };
/**
 * `checkEach` has no entry for this type and drops the condition, so its value is not compared
 * with anything.
 */
const unknown = { type: 'weather', value: 5 } as unknown as Condition;

// Each row holds the case, the player's level and VIP level, the conditions and the expected text;
// no text means that all conditions hold. In the second row 29 < 30 and 1 < 2 both fail, and the
// later one provides the text.
test.each([
  ['the failing one of two', 29, 5, [level(30), vip(2)], '30级解锁'],
  ['the last failing one', 29, 1, [level(30), vip(2)], 'VIP 2级解锁'],
  ['not the one that holds', 29, 5, [level(30), heroLevel], '30级解锁'],
  ['a function that is still being made', 50, 5, [level(999)], '功能研发中,敬请期待'],
  ['a stage', 50, 5, [{ type: 'firstPassMainStage', value: 10_010_203 }], '通关2-3章节后解锁'],
  ['nothing when all hold', 30, 2, [level(30), vip(2), heroLevel, unknown], undefined],
] as [string, number, number, Condition[], string?][])(
  'the player reads %s',
  (_case, playerLevel, vipLevel, conditions, tip) => {
    reach(playerLevel, vipLevel);
    expect(model.checkConditions(conditions)).toBe(!tip);
    // With `withTip` off the result must be the same, but no second tip may appear in the list
    // below.
    expect(model.checkConditions(conditions, false)).toBe(!tip);
    expect(game.tips).toEqual(tip ? [tip] : []);
  },
);

test('in text mode, the last condition determines the text', () => {
  reach(30, 2);
  // The unknown condition is dropped before the last one is picked, so the VIP condition counts as
  // the last.
  const conditions = [level(30), vip(2), unknown];
  expect(model.checkConditions(conditions, false, true)).toBe('VIP 2级解锁');
  expect(model.checkConditions(conditions, false, true, true)).toBe('');
  reach(29, 2);
  // Now level 29 fails the first condition, so the text is no longer emptied; it still comes from
  // the last condition, although that one is met.
  expect(model.checkConditions(conditions, false, true, true)).toBe('VIP 2级解锁');
  expect(model.checkConditions(undefined, true, true)).toBe('');
});

test('a function that is not implemented is locked at any level', () => {
  reach(100, 12);
  // `checkOpen` now checks against level 999 instead of the row's own condition, so level 100
  // isn't enough.
  const built = vi.spyOn(model, 'isBuilt').mockReturnValue(false);
  expect([model.checkOpen(eCARD_FUNCTION_TYPE.LIANMENG), game.tips]).toEqual([
    false,
    ['功能研发中,敬请期待'],
  ]);
  built.mockReturnValue(true);
  expect(model.checkOpen(eCARD_FUNCTION_TYPE.LIANMENG)).toBe(true);
});

test('a function without a row is unlocked', () => {
  vi.spyOn(model, 'isBuilt').mockReturnValue(true);
  reach(1, 0);
  // Neither the id nor the name has a row, which leaves an empty list of conditions, and that
  // counts as met.
  expect([model.checkOpen(5 as eCARD_FUNCTION_TYPE), model.checkOpenByKey('无名')]).toEqual([true, true]);
  expect(model.checkOpenByKey('联盟')).toBe(false);
  // Text mode with `withTip` off returns the text silently, so the only tip comes from the call
  // before.
  expect(model.checkOpenByKey('联盟', false, true)).toBe('16级解锁');
  expect(game.tips).toEqual(['16级解锁']);
});

test('a jump opens a function that is implemented and unlocked, otherwise shows why not', async () => {
  reach(1, 0);
  // This only affects the check for unlocking. `findTarget` looks up the target itself, so the
  // first jump still needs a registered one.
  vi.spyOn(model, 'isBuilt').mockReturnValue(true);
  const open = vi.spyOn(DI.CtrlMgr.CtrlTip, 'openCustomerService').mockReturnValue();
  expect(await model.openFuncById(eCARD_FUNCTION_TYPE.CustomerService)).toBe(true);
  expect(open).toHaveBeenCalledOnce();
  expect(await model.openFuncByJumpId(eCARD_FUNCTION_TYPE.LIANMENG)).toBe(false);
  // Without a row there is no condition to name, so the player reads the general text instead.
  expect(await model.openFuncByJumpId(undefined)).toBe(false);
  expect(game.tips).toEqual(['16级解锁', FW.G_W('功能未开启，敬请期待！！！')]);
});

test('a jump closes only the dialogs that would hide the opened screen', async () => {
  reach(100, 12);
  const { CtrlFriend, CtrlHero } = DI.CtrlMgr;
  CtrlFriend.FriendMain.load();
  await screensSettled();
  const jump = async (functionId: eCARD_FUNCTION_TYPE) => {
    expect(await clock.during(model.openFuncById(functionId))).toBe(true);
    // `openFuncByJumpId` doesn't wait for `uncoverLatest`, so dialogs may still be closing after
    // the jump has resolved.
    await screensSettled();
    await clock.pass(100);
    await screensSettled();
  };
  await jump(eCARD_FUNCTION_TYPE.HELP_HERO);
  expect([CtrlHero.heroFormation.isLoad, CtrlFriend.FriendMain.isLoad]).toEqual([true, true]);
  await jump(eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO);
  const isLoad = [CtrlHero.heroMain, CtrlHero.heroFormation, CtrlFriend.FriendMain].map(
    ({ isLoad }) => isLoad,
  );
  expect(isLoad).toEqual([true, false, false]);
  CtrlFriend.FriendChooseApply.load();
  await screensSettled();
  await jump(eCARD_FUNCTION_TYPE.ZHENGZHAN);
  expect(openedScreens()).toEqual([]);
});

test("a task for a target stage shows the stage's number", () => {
  // The stage is in the tenth row: index 9 plus 1. The target of 1 is ignored.
  expect(model.getTaskProByType({ type: 'finishTargetStageCount', condition: 10_010_110, target: 1 })).toBe(
    10,
  );
  // No stage has this id, so `findIndex` gives -1, and adding 1 makes it 0.
  expect(model.getTaskProByType({ type: 'finishTargetStageCount', condition: 7, target: 1 })).toBe(0);
  expect(model.getTaskProByType({ type: 'login', target: 3 })).toBe(3);
});
