/*
 * Runs the daily packs and the daily payment rewards in a local game with payments that complete
 * at once. Both tests share that game, and the second needs the first: the 6 yuan it finds paid
 * come from the pack bought there. Days pass by moving the clock, and a request for the day's data
 * then brings the new state.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { openScreen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/daily-recharge'] });
  await import('..');
  game.payAtOnce();
});

it('sells each pack once a day, and then selects the next one', async () => {
  const com = await openScreen(DI.CtrlMgr.CtrlActivity!.activityDayFirstCharge);
  const shown = () => [com.tm('btnCharge').text, com.tmc('已领取').selectedPage];
  expect(shown()).toEqual(['6元', '否']);
  await tap(com.tm('btnCharge'));
  // The bought pack is no longer for sale, so the screen moves on from 6 to 30 yuan by itself.
  expect(shown()).toEqual(['30元', '否']);
  await tap(com.tm('list_page', List).getChildAt(0));
  // A bought pack can still be selected by its tab, and is then shown as bought.
  expect(shown()).toEqual(['6元', '是']);
  // A payment notice without a purchase keeps the selected pack.
  await tap(com.tm('list_page', List).getChildAt(3));
  DI.Net.eventProxy.execute('CmdPayBC');
  await screensSettled();
  expect(shown()).toEqual(['98元', '否']);
});

it("rewards the day's payments until midnight, and mails unclaimed rewards", async () => {
  const open = async () => {
    await DI.CtrlMgr.getCtrlDailyRecharge(({ dailyRecharge }) => dailyRecharge.load());
    await screensSettled();
    const list = DI.CtrlMgr.CtrlDailyRecharge!.dailyRecharge.ui!.com.tm('list', List);
    // Looks the row up by place on each call, because claiming a reward reorders the list.
    return (at: number) => list.getChildAt(at) as Component;
  };
  // Replaces the real method, so that the call can be counted without opening another screen.
  const openVip = vi.spyOn(DI.CtrlMgr.CtrlVip, 'openVip').mockReturnValue();
  const row = await open();
  const state = (at: number) => [row(at).tm('labRecharge').text, row(at).tmc('状态').selectedPage];
  expect([state(0), state(1)]).toEqual([
    ['6/6', '可领取'],
    ['6/30', '不可领取'],
  ]);
  await tap(row(0).tm('btnAward'));
  // The claimed tier moved to the end, so place 0 now holds the tier for 30 yuan. No call of
  // `openVip` shows that the tap claimed the reward.
  expect([state(0), openVip.mock.calls.length]).toEqual([['6/30', '不可领取'], 0]);
  clock.now += day;
  await DI.ModelMgr.ModelDailyRecharge.cmdGetDailyRechargeInfo();
  expect(state(0)).toEqual(['0/6', '不可领取']);
  await tap(row(0).tm('btnAward'));
  // With nothing paid on the new day, the same button leads to `openVip(1)` and closes the screen.
  expect([openVip.mock.calls, DI.CtrlMgr.CtrlDailyRecharge!.dailyRecharge.isLoad]).toEqual([[[1]], false]);

  const [pack] = DI.Ref.RefMgrrechargeTypeRef_1501.getRefAll();
  DI.ModelMgr.ModelRechargeFund.cmdBuy(RechargeType.DailyFirstRecharge, pack);
  const letters = () => mailsOf(game.player).map(({ title }) => title);
  // The reward of the first day was claimed, so no mail has come for it.
  expect(letters()).toEqual([]);
  clock.now += day;
  // Asks twice to show that the unclaimed reward is mailed once and not with every request.
  for (const _time of [1, 2]) await DI.ModelMgr.ModelDailyRecharge.cmdGetDailyRechargeInfo();
  expect(letters()).toEqual(['每日累充：未领奖励']);
});
