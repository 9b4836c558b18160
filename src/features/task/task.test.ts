/*
 * Plays through the task centre in a local game without a real screen: claiming daily tasks,
 * opening chests, the reset at midnight, jumping to functions, achievements and training. The game
 * is entered once for all tests, and they run in order, so each one has to reckon with what the
 * earlier ones did to the player. Actions are counted directly on the player's data, while claims
 * go through taps on the page.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { TaskPage } from './task-show-main';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
  // Both register their controllers when imported. `gameCopy` is needed because tapping a locked
  // chest opens its reward window.
  await Promise.all([import('./index'), import('#features/gameCopy/index')]);
});

/**
 * Finds a window by its class name, or gives `undefined` if it isn't open.
 */
const running = (name: string) => UIMgr.instance.getAllRunning().find(({ className }) => className === name);

/** Opens the task centre and returns its page. */
async function openPage(page?: TaskPage): Promise<Component> {
  await DI.CtrlMgr.getCtrlTaskShow(tasks => tasks.openTaskShowMian(page));
  await screensSettled();
  return shownPage();
}

const centre = () => running('TaskShowMain')!.ui!;
const shownPage = () => centre().runingTab!.com;
/**
 * Joins title and progress of each row, as in '快速作战1次 0/1', so that one comparison covers the
 * order, the text and the count.
 */
const titles = (page: Component) =>
  rowsOf(page, 'list_mid').map(row => `${row.tm('lb_title').text} ${row.tm('lb_progress').text}`);
const does = (action: string, times: number) => game.change(player => countAction(player, action, times));

it('daily tasks give rewards and points that open chests', async () => {
  // Three battles complete the first task and put it on top as claimable. Two level-ups leave
  // another at 2/10.
  does('battle 1', 3);
  does('CmdMonsterLevelUpReqMsg', 2);
  const page = await openPage();
  const claimAll = page.tm('btn_one_reward');
  expect(titles(page).slice(0, 4)).toEqual([
    '挑战主线关卡3次 3/3',
    '领取挂机收益2次 0/2',
    '快速作战1次 0/1',
    '提升武将等级10次 2/10',
  ]);
  await tap(rowsOf(page, 'list_mid')[0].tm('btn_reward'));
  expect(game.rewards.pop()?.map(({ refId }) => refId)).toEqual([Currency.activityPoints, Currency.diamonds]);
  // The claimed task has left the top. Nothing else can be claimed, and the points don't suffice
  // for a chest, so the button for claiming all is hidden.
  expect([titles(page)[0], claimAll.visible]).toEqual(['领取挂机收益2次 0/2', false]);
  // The points count up over a short time, so the label is read only after that.
  await clock.pass(300);
  expect(page.tm('lb_progress').text).toBe('20');

  // 20 points are too few for the first chest, so the tap shows what it contains instead of
  // opening it.
  await tap(page.tm('box_1'));
  expect(running('GameCopyExpeditionReward')?.ui?.com.tm('lb_desc').text).toBe('宝箱奖励');
  running('GameCopyExpeditionReward')!.unload();
  await screensSettled();

  does('CmdMainTakeRewardReqMsg', 2);
  does('CmdFastMainReqMsg', 1);
  // The actions were counted behind the client's back. It has to reload the list before it can
  // offer the new rewards.
  await DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([TaskShowType.Daily]);
  // Claiming all covers the chests as well: the first one is opened without being tapped.
  await tap(claimAll);
  expect(page.tm('box_1').tmc('状态').selectedPage).toBe('已领取');
  expect(game.rewards.pop()?.map(({ refId }) => refId)).toContain(Item.commonVoucher);
});

it('the server opens chests too, and the points are reset at midnight', async () => {
  does('CmdOnlineRewardTakeReqMsg', 2);
  const page = await openPage();
  const box = page.tm('box_2');
  // The page has just been opened and no chest was tapped, so the server must have opened this
  // one.
  expect(box.tmc('状态').selectedPage).toBe('已领取');
  // Moves on by a whole day and then leaves time for the page to reload. Points and progress are
  // back at 0 without the centre being opened again.
  clock.now += day;
  await clock.pass(4000);
  expect([page.tm('lb_progress').text, titles(page)[0]]).toEqual(['0', '领取挂机收益2次 0/2']);
});

it("a task opens its function, unless the player's level is too low", async () => {
  const page = await openPage();
  const goTo = (title: string) => {
    const row = rowsOf(page, 'list_mid').find(row => row.tm('lb_title').text === title)!;
    return tap(row.tm('btn_goto'));
  };
  // Level 5 is one below the level that the tip names for the first task, while the second task
  // can already be opened.
  game.change(({ role }) => {
    role.level = 5;
  });
  await goTo('快速作战1次');
  // The refused jump gives a tip and leaves the centre open. The successful one below closes it
  // and opens the heroes.
  expect([game.tips, !!running('TaskShowMain')]).toEqual([['角色6级开启'], true]);
  await goTo('提升武将等级10次');
  expect([!!running('TaskShowMain'), !!running('HeroMain')]).toEqual([false, true]);
});

it('each achievement is followed by the next', async () => {
  // At level 5 the first achievement stands at exactly 5/5 and can be claimed. Its successor then
  // appears with the same level counted, at 5/10.
  game.change(({ role }) => {
    role.level = 5;
  });
  const page = await openPage(2);
  expect(titles(page)[0]).toBe('君主达到5级 5/5');
  await tap(rowsOf(page, 'list_mid')[0].tm('btn_reward'));
  expect(titles(page)).toContain('君主达到10级 5/10');
});

it('the training opens at a level and continues step by step', async () => {
  game.change(({ role }) => {
    role.level = 5;
  });
  await openPage();
  const keys = centre().com.tm('com_tab');
  await tap(keys.tm('btn_3'));
  // The training is still locked at level 5: the tap gives one tip, and the selection returns to
  // the daily tasks.
  expect([game.tips.length, keys.tmc('页签').selectedPage]).toEqual([1, '日常任务']);

  // Raises level and stage together, after which the same button leads to the training.
  game.change(({ role, records }) => {
    role.level = 8;
    records.CmdMainStageVO.get().currentStageId = 10_010_106;
  });
  await tap(keys.tm('btn_3'));
  const page = shownPage();
  const nameOf = (part: Component) => part.tmc('模块').selectedPage;
  const parts = rowsOf(page, 'list_model');
  expect(parts.slice(0, 3).map(nameOf)).toEqual(['总览', '武将', '装备']);
  await tap(parts.find(part => nameOf(part) === '征战')!);
  expect(rowsOf(page, 'list_mid').map(row => row.tm('lb_desc').text)).toEqual([
    '通关主线5关',
    '快速作战2次',
    '领取挂机收益3次',
  ]);
  // Claiming the step for 5 stages gives two rewards and brings up the same label's step for 15
  // stages.
  await tap(rowsOf(page, 'list_mid')[0].tm('btn_reward'));
  expect([
    game.rewards.pop()?.length,
    rowsOf(page, 'list_mid').some(row => row.tm('lb_desc').text === '通关主线15关'),
  ]).toEqual([2, true]);
});
