/*
 * Plays the adviser's screen against a local game, by opening its tabs, tapping buttons and
 * reading back titles, texts and the player's goods. The tests share one game that is entered
 * once, so what one of them claims stays in effect for the next, and their order matters. After
 * each claim the reward window is closed before the lists are read again.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { Component } from '#platform/ui/component';
import { ore } from '#ref/shared/lord-goods';
import { offersOf } from '#sandbox/economy/offers';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { LordHelpGift } from './lord-help-gift';

/**
 * Equals `experienceRefId` in the adviser's model, so that the tests can count the experience as
 * goods of the player.
 */
const experience = 1500023;

let game: LocalGame;
const proxy = () => UIProxyMgr.instance.proxyOf(LordHelpGift);

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['lord', 'shop', 'friend', 'equip'] });
  game.change(({ role }) => void (role.level = 40));
});

async function openGifts(page: '礼包' | '任务'): Promise<Component> {
  proxy().load();
  await screensSettled();
  const { com } = proxy().ui!;
  com.setSelectedPage('页签', page);
  // Changing the tab starts a request that nobody awaits, so the rows are complete only after the
  // screens have settled again.
  await screensSettled();
  return com;
}

const titles = (com: Component, list: string) => rowsOf(com, list).map(row => row.tm('title').text);

async function closeReward(): Promise<void> {
  DI.CtrlMgr.CtrlTip.rewardGet.unload();
  await screensSettled();
}

it('free packs come first and can be claimed once; sold-out packs move to the end', async () => {
  // Stands in for the payment order, so that a tap on a price is recorded but buys nothing.
  const order = vi.spyOn(DI.ModelMgr.ModelPublicData, 'creatPayOrder').mockResolvedValue();
  const com = await openGifts('礼包');
  expect(titles(com, 'com_gift.list').slice(0, 3)).toEqual(['幕僚初到礼', '每日免费礼', '城主助力礼']);
  await tap(rowsOf(com, 'com_gift.list')[0].tm('btn_buy'));
  await closeReward();
  // These 100 points remain for the test of the tasks, which counts on them.
  expect(game.player.count(experience)).toBe(100);
  expect(titles(com, 'com_gift.list')[0]).toBe('每日免费礼');

  const [, pack] = rowsOf(com, 'com_gift.list');
  await tap(pack.tm('btn_buy'));
  expect(order.mock.lastCall?.slice(0, 2)).toMatchObject([
    { key: 'pay_6' },
    { rechargeType: 'compoment_assist_direct', id: '310102', subId: 0 },
  ]);
  // Three sales use up the limit of pack 310102 without any payment.
  game.change(player => {
    for (let bought = 0; bought < 3; bought++) offersOf(player, 3101).sell(310102);
  });
  // The sales were made behind the screen's back. Going to the other tab and returning makes it
  // load the offers anew.
  await openGifts('任务');
  const again = await openGifts('礼包');
  expect(titles(again, 'com_gift.list')[1]).toBe('每日助力礼');
  order.mockRestore();
});

it('tasks give the adviser the experience to level up', async () => {
  // Completes the first task, which asks for 3 summons.
  game.change(player => countAction(player, 'CmdSummonOnceReqMsg', 3));
  const com = await openGifts('任务');
  const [first] = rowsOf(com, 'com_task.list_task');
  expect([first.tm('title').text, first.tmc('状态').selectedPage]).toEqual(['招募武将(3/3)', '可领取']);
  await tap(first.tm('btn_get'));
  await closeReward();
  // The free pack of the previous test gave 100 points and this task adds 30. Level 2 needs 60.
  expect(com.tm('com_task.lb_score').text).toBe('升级积分: 130/60');
  const before = game.player.count(ore);
  await tap(com.tm('com_task.btn_up'));
  await closeReward();
  expect(game.player.count(ore)).toBe(before + 100);
  // The level-up uses up 60 of the 130 points, which leaves 70 towards the 170 for the next level.
  expect([com.tm('com_task.lb_level').text, com.tm('com_task.lb_score').text]).toEqual([
    '2',
    '升级积分: 70/170',
  ]);
  // 70 points are fewer than 170, so a second tap must leave the level as it is.
  await tap(com.tm('com_task.btn_up'));
  expect(com.tm('com_task.lb_level').text).toBe('2');
});

it('the daily gift is free again at midnight, also while the screen is open', async () => {
  // Ten seconds before midnight in the UTC+8 zone. The 20 seconds that pass below therefore end on
  // the next day.
  clock.now = new Date('2027-03-03T23:59:50+08:00').getTime();
  const com = await openGifts('礼包');
  const [first] = titles(com, 'com_gift.list');
  await tap(rowsOf(com, 'com_gift.list')[0].tm('btn_buy'));
  await closeReward();
  expect(titles(com, 'com_gift.list')).not.toContain(first);
  // The screen isn't opened again from here on, so only its own refresh at the change of day can
  // bring the gift back.
  await clock.pass(20_000);
  await screensSettled();
  expect([first, titles(com, 'com_gift.list')[0]]).toEqual(['每日免费礼', '每日免费礼']);
});
