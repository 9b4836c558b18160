/*
 * Tests the first charge in two ways: `firstDay` alone with made-up states, and the real window
 * against a local game. The window tests share one game, so payments, claims and the clock carry
 * over from one to the next. They have to run in the written order.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { HeroId } from '#app/enum/hero-id';
import { shownRecord } from '#app/game/main-ui/entries/display-records';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openScreen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { firstDay } from './first-day';

const { zhaoYun } = HeroId;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/first-charge'] });
  await import('..');
  // Purchases are paid for without a further step, so a tap on `btn_charge` is enough below.
  game.payAtOnce();
});

/**
 * The numbers are those of `FirstChargeDay`.
 */
const [open, taken, closed] = [1, 2, 3].map(status => ({ status }));

// In the last case step 0 has a claimable day, but only step 1 counts and its one day is taken.
// Neither pass finds anything, which leaves step 1 and day 0.
it.each([
  ['nothing is known yet', [undefined, undefined], undefined, { step: 0, day: 0 }],
  ['nothing is paid for', [[closed], [closed]], undefined, { step: 0, day: 0 }],
  ['a later step has a day to take', [[closed], [taken, open]], undefined, { step: 1, day: 1 }],
  ['the next day is still to come', [[taken, closed], [taken]], undefined, { step: 0, day: 1 }],
  ['he looks at a step that is done', [[open], [taken]], 1, { step: 1, day: 0 }],
])('selects a claimable day first: %s', (_case, steps, only, choice) => {
  expect(firstDay(steps, only)).toEqual(choice);
});

const openFirstCharge = (step?: number) => openScreen(DI.CtrlMgr.CtrlActivity!.activityFirstCharge, step);

/**
 * The selected step, and the state of the selected day as its status minus 1: 0 claimable, 1
 * taken, 2 closed.
 */
const chosen = (com: Component) => [com.tmc('类型').selectedIndex, com.tmc('状态').selectedIndex];

it('a paid step gives its gifts day by day', async () => {
  // Asks for step 2 but gets step 1, because the window caps the step it is opened with.
  const com = await openFirstCharge(2);
  // A payment notice without a purchase keeps the selected step.
  DI.Net.eventProxy.execute('CmdPayBC');
  await screensSettled();
  expect(chosen(com)).toEqual([1, 2]);
  await tap(com.tm('btn_charge'));
  expect([...chosen(com), com.tm('btn_charge').visible]).toEqual([1, 0, false]);
  const heroes = () =>
    game.player.records.CmdMonsterVO.all().filter(hero => hero.monsterRefId === zhaoYun).length;
  const before = heroes();
  await tap(com.tm('btn_get'));
  expect([heroes(), com.tm('btn_get').enabled]).toEqual([before + 1, false]);
  // The selection has moved on to the next day, which is still closed, so this tap must give
  // nothing.
  await tap(com.tm('btn_get'));
  expect(game.player.role.vipExp).toBe(300);
  const { ModelAct } = DI.ModelMgr;
  // Sent past the window's disabled button: day index 1 is not reached yet and day index 0 is
  // already taken. Neither may give a second hero.
  await ModelAct.cmdActivityFirstChargeGiftRewardReqMsg(20_102, 1);
  await ModelAct.cmdActivityFirstChargeGiftRewardReqMsg(20_102, 0);
  expect(heroes()).toBe(before + 1);

  clock.now += day;
  game.change(player => countAction(player, 'comes again'));
  DI.CtrlMgr.CtrlActivity!.activityFirstCharge.unload();
  await screensSettled();
  const tomorrow = await openFirstCharge();
  // With no step given, the window finds the claimable second day of step 1 by itself.
  expect([...chosen(tomorrow), tomorrow.tm('btn_day1').tmc('选中').selectedIndex]).toEqual([1, 0, 1]);
});

it('selects another step with a claimable gift after a claim', async () => {
  const com = await openFirstCharge();
  await tap(com.tm('btn_type0'));
  await tap(com.tm('btn_charge'));
  expect(chosen(com)).toEqual([0, 0]);
  await tap(com.tm('btn_get'));
  // Step 0 has nothing more to take today, while the second day of step 1 is still unclaimed from
  // the test before.
  expect(chosen(com)).toEqual([1, 0]);
  await tap(com.tm('btn_get'));
  // Now no step has a claimable day, so the window stays on step 1 and selects its next closed
  // day.
  expect(chosen(com)).toEqual([1, 2]);
});

it('shows the button for two weeks, and after a payment until every gift is claimed', async () => {
  const isShown = () => !!shownRecord(eCARD_FUNCTION_TYPE.FIRST_CHARGE);
  const nextDays = (days: number) => {
    clock.now += days * day;
    game.change(player => countAction(player, 'comes again'));
  };
  expect(isShown()).toBe(true);
  // The two weeks are over, so from here on the unclaimed gifts alone keep the button.
  nextDays(14);
  expect(isShown(), 'he has paid, and not taken everything').toBe(true);
  for (const refId of [20_101, 20_102]) {
    for (let at = 0; at < 7; at++) {
      // Each claim falls on a new day, so every day index has been reached by the time it is
      // claimed. Days taken in the earlier tests are simply asked for again.
      nextDays(1);
      await DI.ModelMgr.ModelAct.cmdActivityFirstChargeGiftRewardReqMsg(refId, at);
    }
  }
  expect(isShown()).toBe(false);
});
