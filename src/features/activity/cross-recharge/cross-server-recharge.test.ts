/*
 * Plays the ranking event from a payment to the mail for an unclaimed reward, against a local game
 * whose clock the test moves. The steps share one player and build on each other, so their order
 * matters: pay, look at the screen, let the ranking become final, pay again, then let the event
 * end.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { openActivity } from '#sandbox/events/running-activities';
import { mailsOf } from '#sandbox/mail/mails';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import entries from './entry-cross-recharge';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/cross-recharge'] });
  await import('..');
  game.change(({ world }) => openActivity(world, 'crossRecharge'));
});

async function open(): Promise<Component> {
  await openFunction(eCARD_FUNCTION_TYPE.CrossRechargeRank);
  return DI.CtrlMgr.CtrlActivity!.crossServerRecharge.ui!.com;
}

it("ranks players who paid the rank's minimum, and closes when the ranking is final", async () => {
  // The score is in tenths of a yuan, so 1234 is shown below as 123.4元.
  game.change(player => countAction(player, 'recharge', 1234));
  const com = await open();
  const places = rowsOf(com);
  const looks = (at: number) => places[at].tmc('condition').selectedIndex;
  // The first two ranks have a higher minimum.
  expect([looks(0), looks(1), looks(2)]).toEqual([0, 0, 1]);
  // Rank 2 asks for 150 yuan and the player paid 123.4, so he is placed on rank 3 although nobody
  // holds ranks 1 and 2.
  expect(places[1].tm('lb_condition').text).toBe('至少充值150元');
  expect([com.tm('my_rank.lb_rank').text, com.tm('my_rank.lb_recharge').text]).toEqual(['3', '123.4元']);

  // `find` offers nothing until the guide is finished.
  vi.spyOn(DI.CtrlMgr.CtrlGuide, 'isFinishAll').mockReturnValue(true);
  const { offer } = entries.CrossRechargeRank;
  expect(await offer.find()).toBeDefined();

  clock.now += 3 * day;
  await clock.pass(3000);
  await screensSettled();
  expect(DI.CtrlMgr.CtrlActivity!.crossServerRecharge.isLoad).toBe(false);
  expect(await offer.find()).toBeUndefined();
  // The ranking is final by now: 5000 more would be enough for rank 2, yet the player stays on
  // rank 3.
  game.change(player => countAction(player, 'recharge', 5000));
  expect((await open()).tm('my_rank.lb_rank').text).toBe('3');
  clock.now += day;
  await DI.ModelMgr.ModelRecharge.requestTrueRechargeNum();
  expect(mailsOf(game.player).map(({ title }) => title)).toEqual(['跨服冲榜：未领奖励']);
});
