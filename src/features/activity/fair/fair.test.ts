/*
 * Plays three fairs through their real screens against a local game and checks both what the
 * player owns and what is shown. The parameterised tests run once per fair, with goods looked up
 * by its name; the two after them use only the New Year fair. All share the `game` from
 * `beforeAll`. Helpers work on the screen that is on top, so the order of taps matters: each
 * `press` acts on whatever the previous step left open.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { fairGoods } from '#ref/shared/fair-goods';
import { day } from '#sandbox/core/durations';
import { openActivity } from '#sandbox/events/running-activities';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

/**
 * Pairs the name used for the goods and the local event with the function that opens the fair.
 */
const fairs = [
  ['newYear', eCARD_FUNCTION_TYPE.XIN_CHUN_HE_XI],
  ['sweepingDay', eCARD_FUNCTION_TYPE.qingmingtaqing],
  ['mayDay', eCARD_FUNCTION_TYPE.laodongguangrong],
] as const;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({
    features: ['activity/new-year', 'activity/sweeping-day', 'activity/honourable-labour', 'summon'],
  });
  game.payAtOnce();
  // Requested only after the game has been entered. The Sage feature supplies the purchase window
  // that the stall opens, and summon the screen that a task leads to.
  await import('..');
  await import('#features/Sage/index');
  await import('#features/summon/index');
});
/**
 * The last running screen counts as the top one; the assertions fail with an exception if none is
 * open.
 */
const top = (): Component => UIMgr.instance.getAllRunning().at(-1)!.ui!.com;

/** Taps a button of the top screen, and returns the screen that is then on top. */
async function press(key: string): Promise<Component> {
  await tap(top().tm(key));
  // Lets 400 ms of test time pass before the new top screen is read.
  await clock.pass(400);
  return top();
}

/**
 * Reads the state of the red dot, not merely whether the component exists.
 */
const isLit = (com: Component, key: string) => com.tm(key).tmc('红点').selectedPage === '有';
/** Active tab of the top screen. */
const tab = (): Component => UIMgr.instance.getAllRunning().at(-1)!.ui!.runingTab!.com;

describe.each(fairs)('%s', (type, functionId) => {
  const { coin, flour, filling, treat } = fairGoods[type];
  const owned = (refId: number) => game.player.count(refId);

  it('each page gives, sells or makes what it offers', async () => {
    game.change(({ world }) => openActivity(world, type));
    await openFunction(functionId);
    const grounds = top();
    // A fresh fair has slightly less than seven days left, hence 6 days and a time.
    expect(grounds.tm('text_time').text).toMatch(/^6天\d\d:\d\d:\d\d$/);
    expect(isLit(grounds, 'btn_dengLu')).toBe(true);

    const login = await press('btn_dengLu');
    await tap(rowsOf(login)[0].tm('btn_get'));
    expect(owned(coin)).toBe(30);
    // The claimed gift has left the first row, which now shows the next one.
    expect(rowsOf(login)[0].tm('title').text).toBe('累计登录2天');

    await press('btn_liBao');
    await press('btn_daily');
    const free = rowsOf(tab())[1];
    expect(free.tm('btn_buy').text).toBe('免费');
    await tap(free.tm('btn_buy'));
    // The free pack adds 8 coins to the 30 from the login gift, and brings the materials for one
    // treat: 2 flour and 1 filling.
    expect([owned(coin), owned(flour), owned(filling)]).toEqual([38, 2, 1]);

    const kitchen = await press('btn_jiaoZi');
    expect(isLit(kitchen, 'btn_make')).toBe(true);
    await tap(tab().tm('btn_make'));
    expect([owned(flour), owned(treat)]).toEqual([0, 1]);
    await tap(tab().tm('btn_make'));
    // The flour is used up, so the second tap yields a message and no purchase.
    expect(game.tips.at(-1)).toMatch('不足');
    await tap(tab().tm('btn_open'));
    expect(owned(treat)).toBe(0);

    game.gain({ refId: coin, number: 500 });
    // Read again here because opening the treat gives a random reward, which may alter the count.
    const before = owned(coin);
    const exchange = await press('btn_duiHuan');
    expect(exchange.tm('text_resNum').text).toBe(String(before));
    const stall = await press('btn_go');
    // Tapping the first ware opens the purchase window, which has to be entered before its confirm
    // button can be pressed.
    await tap(rowsOf(stall)[0].tm('loader_res'));
    await clock.until(() => DI.CtrlMgr.CtrlSage!.SageShopPurchase.ui?.isEnter);
    await press('btn_sure');
    expect(owned(coin)).toBe(before - 480);
    // The stall's number must follow the purchase without reopening; the first ware costs 480
    // coins.
    expect(stall.tm('text_resNum').text).toBe(String(before - 480));
    // The ware that is sold out now stands in the last row.
    expect(rowsOf(stall).at(-1)!.tmc('售完').selectedPage).toBe('是');
  });

  it('mails unclaimed rewards and closes its pages at the end, and does not open any more', async () => {
    game.change(({ world }) => openActivity(world, type));
    await openFunction(functionId);
    await press('btn_dengLu');
    // Seven days on, the fair is over while its login page is still open.
    clock.now += 7 * day;
    for (let request = 0; request < 2; request++) await DI.ModelMgr.ModelAct.requestCmdAccumulativeDayInfo();
    expect(mailsOf(game.player)[0].title).toMatch('未领奖励');
    await clock.pass(1000);
    await screensSettled();
    // Both the login page and the main page must be gone, with exactly one message.
    expect([UIMgr.instance.getUILen(), game.tips]).toEqual([0, ['活动已结束']]);
    await openFunction(functionId);
    // A later attempt opens nothing and gives a different message.
    expect([UIMgr.instance.getUILen(), game.tips.at(-1)]).toEqual([0, '活动未开启']);
  });
});

it('a double tap makes only the selected number of treats', async () => {
  const { flour, filling, treat } = fairGoods.newYear;
  game.change(({ world }) => openActivity(world, 'newYear'));
  DI.CtrlMgr.CtrlActivity!.activityNewYearJiaoZi.load({});
  await screensSettled();
  await clock.until(() => UIMgr.instance.getAllRunning().at(-1)!.ui!.runingTab?.isEnter);
  // With 2 flour per treat, 20 flour allow 10 treats, and that maximum is selected.
  for (const refId of [flour, filling]) game.gain({ refId, number: 20 });
  // Brings the selection down to 1, so that one treat and a full batch can be told apart.
  while (tab().tm('lb_num').text !== '1') await tap(tab().tm('btn_less'));
  const before = game.player.count(treat);
  for (let taps = 0; taps < 2; taps++) await tap(tab().tm('btn_make'));
  // If the second tap went through, it would make a batch of the new maximum instead of nothing.
  expect(game.player.count(treat) - before).toBe(1);
});

it('a task opens its screen above the fair', async () => {
  game.change(({ world }) => openActivity(world, 'newYear'));
  const { CtrlActivity } = DI.CtrlMgr;
  CtrlActivity!.activityNewYearMain.load({});
  // Page 1 is the tab with the tasks that give materials.
  CtrlActivity!.activityNewYearJiaoZi.load({ toPage: 1 });
  await screensSettled();
  await clock.pass(100);
  // Scrolls the list so that the recruiting task has a row that can be found by its title.
  tab().tm('list', List).scrollToView(4);
  await screensSettled();
  const recruiting = rowsOf(tab()).find(row => row.tm('title').text === '招募武将5次')!;
  await tap(recruiting.tm('btn_go'));
  await clock.until(() => !CtrlActivity!.activityNewYearJiaoZi.isLoad);
  await screensSettled();
  expect(DI.CtrlMgr.CtrlSummon!.summon.ui!.isVisible).toBe(true);
  // The kitchen closes, while the main page stays loaded but hidden beneath the summon screen.
  expect(CtrlActivity!.activityNewYearMain.ui!.isVisible).toBe(false);
});
