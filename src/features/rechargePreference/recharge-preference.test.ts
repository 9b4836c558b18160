/*
 * The tests follow one player in a shared local game from the first offers until they close. Days,
 * purchases and task counts add up from test to test: one day passes in the first, six in the
 * third and seven in the last, fourteen in all. Run alone or in another order, a test would meet
 * other limits and states.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import { List } from '#platform/ui/list';
import { mailsOf } from '#sandbox/mail/mails';
import { countAction } from '#sandbox/task/actions';
import { agree, openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['recharge-preference'] });
  // The import registers the controller that open reads from CtrlMgr.
  await import('./index');
  game.payAtOnce();
});

async function open(market: number) {
  const { RechargePreferenceMain: main } = DI.CtrlMgr.CtrlRechargePreference!;
  // Unloads a layer left open by an earlier test and waits for it to close, so that each test
  // begins with a newly loaded one.
  if (main.isLoad) main.unload();
  await screensSettled();
  await openFunction(eCARD_FUNCTION_TYPE.RECHARGE_PREFERENCE);
  const { ui } = DI.CtrlMgr.CtrlRechargePreference!.RechargePreferenceMain;
  await tap(ui!.com.tm('list_tab', List).children[market]);
  // Read after the tap, because the tap changes which tab is running.
  const { com } = ui!.runingTab!;
  return { com, rows: () => rowsOf(com) };
}

it('has a free gift and new limits every day', async () => {
  const { com, rows } = await open(0);
  const gift = com.tm('com_icon');
  await tap(gift);
  expect(gift.tmc('状态').selectedPage).toBe('已领取');
  const left = () => rows().map(row => row.tm('com_buy_limit.lb_buy_limit').text);
  expect(left()).toEqual(['3', '2', '1', '1']);
  const before = game.player.count(Currency.diamonds);
  await tap(rows()[2].tm('btn_buy'));
  expect(game.player.count(Currency.diamonds) - before).toBe(680);
  // The pack was bought at index 2, but a sold-out pack moves to the end, so its 0 and its page
  // are found at index 3.
  expect([left(), rows()[3].tmc('状态').selectedPage]).toEqual([['3', '2', '1', '0'], '已购买']);
  await game.nextDay();
  expect([left(), gift.tmc('状态').selectedPage]).toEqual([['3', '2', '1', '1'], '未领取']);
});

it('warns before the purchase of a single pack that the discount for all ends', async () => {
  const { com } = await open(1);
  const bag = (at: number) => com.tm(`com_${at}`);
  expect([com.tmc('状态').selectedPage, com.tm('btn_one_buy').text]).toEqual(['未购买', '88元 一键购买']);
  // The first single purchase opens the warning, which agree confirms. The second pack is then
  // bought without a question, and a further tap on it only gives the tip.
  await tap(bag(1).tm('lb_cost'));
  await agree();
  await tap(bag(2).tm('lb_cost'));
  await tap(bag(2).tm('lb_cost'));
  expect(game.tips).toEqual(['已购买该礼包']);
  expect([com.tmc('状态').selectedPage, bag(3).tmc('状态').selectedPage]).toEqual(['部分购买', '可购买']);
});

it('sells all packs at once, once a week', async () => {
  // Together with the day in the first test this makes seven, so the weekly sale has started over
  // and the packs bought singly are on offer again.
  for (let days = 0; days < 6; days++) await game.nextDay();
  const { com } = await open(1);
  await tap(com.tm('btn_one_buy'));
  const states = () => [1, 2, 3].map(at => com.tm(`com_${at}`).tmc('状态').selectedPage);
  expect([com.tmc('状态').selectedPage, states()]).toEqual(['一键购买', ['已购买', '已购买', '已购买']]);
});

it('rewards tasks; after two weeks it closes and sends unclaimed rewards by mail', async () => {
  game.change(player => countAction(player, 'CmdFastMainReqMsg', 5));
  const { com, rows } = await open(3);
  const list = com.tm('list', List);
  const states = () => list.getItemDatas<CmdTaskVO>().map(({ status }) => status);
  expect(states()[0]).toBe(TaskState.Achieved);
  await tap(rows()[0].tm('btn_get'));
  // The claimed task moves from the first place to the last, and an unfinished one takes its
  // place.
  expect([states()[0], states().at(-1)]).toEqual([TaskState.Accepted, TaskState.Finished]);
  // Completes more tasks and leaves their rewards unclaimed, so that the end of the offers has
  // something to mail.
  game.change(player => countAction(player, 'CmdFastMainReqMsg', 15));
  for (let days = 0; days < 7; days++) await game.nextDay();
  // The tab is still open when the period ends, and its list has to become empty by itself.
  expect(states()).toEqual([]);
  expect(mailsOf(game.player).map(({ title }) => title)).toEqual([
    '秒杀福利：未领奖励',
    '粮草先行：未领奖励',
  ]);

  const { RechargePreferenceMain: main } = DI.CtrlMgr.CtrlRechargePreference!;
  main.unload();
  await screensSettled();
  await openFunction(eCARD_FUNCTION_TYPE.RECHARGE_PREFERENCE);
  // Once the offers are over, opening the function loads no layer and only gives the tip.
  expect([main.isLoad, game.tips]).toEqual([false, ['活动已结束']]);
});
