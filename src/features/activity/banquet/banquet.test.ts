/*
 * Plays through the banquet against a local game: page list, login gifts, summon rewards and
 * ranking, packs and payments, and the change to the next edition. The tests share one player and
 * run in order, so what one test claims, buys or summons is still there in the next. Pages are
 * opened through the game's function and read from the rendered rows.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Item } from '#app/enum/goods';
import { SUMMON_TYPE_SUPER } from '#app/enum/summon';
import { RequestSummonTenTimes } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { ActivityBanquetPage } from './page-names';

/**
 * The values double as positions in the button list. That works because the pages are listed in
 * this order and the hidden one, Eighteen, comes last.
 */
const { Login, Recharge, Target, Rank, Daily, Eighteen } = ActivityBanquetPage;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/banquet', 'summon', 'people', 'rank'] });
  await import('..');
  // The ranking test opens a screen of CtrlRank, which this import brings in.
  await import('#features/rank/index');
  game.payAtOnce();
});

const hall = () => DI.CtrlMgr.CtrlActivity!.banquetMian;

/** Opens a page through its function, as the activity bar does, and returns it. */
async function open(toPage: ActivityBanquetPage): Promise<Component> {
  await openFunction(eCARD_FUNCTION_TYPE.Banquet, toPage);
  // The page is read through its ui, so the helper waits until the running tab has entered.
  await clock.until(() => hall().getRunningTab()?.ui?.isEnter);
  return page();
}

/**
 * Looks up the running tab at each call, so it stays right after a tap on another page's button.
 */
const page = () => hall().getRunningTab()!.ui!.com as Component;
const texts = (com: Component, name: string) => rowsOf(com).map(row => row.tm(name).text);

it('lists the available pages, and opens the first one when the requested page is unavailable', async () => {
  // Eighteen is never listed, so the login page is what comes back.
  const login = await open(Eighteen);
  expect(hall().ui!.com.tm('name').text).toBe('招募盛宴');
  const keys = rowsOf(hall().ui!.com);
  expect(keys.map(key => [key.text, key.tmc('select').selectedPage])).toEqual([
    ['登录有礼', 'yes'],
    ['累计充值', 'no'],
    ['达标豪礼', 'no'],
    ['高召排行', 'no'],
    ['每日特惠', 'no'],
  ]);
  // The badges may light up after the page has opened, so the test waits for the first one before
  // it compares them all.
  await clock.until(() => keys[Login].tmc('红点').selectedPage === '有');
  expect(keys.map(key => key.tmc('红点').selectedPage)).toEqual(['有', '无', '无', '无', '有']);
  expect(login.tm('text_leftTime').text).toMatch(/^\d天\d\d时$/);
  await tap(keys[Daily]);
  expect([page().find('com_icon') !== undefined, keys[Daily].tmc('select').selectedPage]).toEqual([
    true,
    'yes',
  ]);
});

it('claims each login gift once, even on a double tap', async () => {
  const login = await open(Login);
  const states = () => rowsOf(login).map(row => row.tmc('状态').selectedPage);
  expect([texts(login, 'lb_title')[0], states()[0], states()[1]]).toEqual(['累计登录1天', '可领', '不可领']);
  expect(rowsOf(rowsOf(login)[0], 'list_item').map(cell => cell.tmc('超值').selectedPage)).toEqual([
    '有',
    '无',
  ]);
  const key = rowsOf(login)[0].tm('btn_get');
  // Both taps start before either has finished. One reward and no tip show that the second had no
  // effect.
  await Promise.all([tap(key), tap(key)]);
  expect([game.rewards.length, game.tips]).toEqual([1, []]);
  // The claimed row leaves the top, where day 2 takes its place, but the list keeps its 7 rows.
  expect([texts(login, 'lb_title')[0], login.tm('list', List).getItemDatas().length]).toEqual([
    '累计登录2天',
    7,
  ]);
});

it('counts advanced summons for rewards and for the ranking', async () => {
  game.gain({ refId: Item.rareVoucher, number: 30 });
  // Three rounds of ten make 30 summons. They complete the targets of 5, 10 and 30, and leave the
  // next one at 30 of 60.
  for (let times = 0; times < 3; times++) {
    await DI.Net.send(new RequestSummonTenTimes({ poolRefId: SUMMON_TYPE_SUPER }));
  }
  const target = await open(Target);
  expect(texts(target, 'lb_pro').slice(0, 3)).toEqual(['(5/5)', '(10/10)', '(30/30)']);
  const list = target.tm('list', List);
  // The fourth row has to be scrolled into view before its text can be read.
  list.scrollToView(3);
  expect(texts(target, 'lb_pro')).toContain('(30/60)');
  list.scrollToView(0);
  await tap(rowsOf(target)[0].tm('btn_get'));
  // Claiming the reward for 5 summons brings the one for 10 to the top.
  expect(rowsOf(target)[0].tm('lb_task').text).toBe('高级招募10次');

  const rank = await open(Rank);
  expect(rank.tm('lb_score').text).toBe('30次');
  const place = Number(rank.tm('com_rank.lb_rank').text);
  // A place beyond 10 lies outside the bands checked below, so the player's own place can't be
  // mistaken for one of theirs.
  expect(place).toBeGreaterThan(10);
  rank.tm('list', List).scrollToView(3);
  // The first three bands show a single place. From the fourth on, the label is a range.
  expect(texts(rank, 'lb_rank')).toEqual(['2', '3', '4-10']);
  await tap(rank.tm('btn_rank'));
  const ranking = DI.CtrlMgr.CtrlRank!.Rank.ui!.com;
  // The separate ranking screen must agree with the place shown on the page.
  expect([ranking.tm('title').text, ranking.tm('lb_rank').text]).toEqual(['招募盛宴榜', String(place)]);
});

it('sells packs, gives one for free, and rewards payments', async () => {
  const daily = await open(Daily);
  const gift = daily.tm('com_icon');
  await tap(gift);
  expect(gift.tmc('已领取').selectedPage).toBe('是');
  const [name, price, left] = ['lb_title', 'btn_buy', 'text_limitNum'].map(part => texts(daily, part)[0]);
  expect([name, price, left]).toEqual(['开席礼包', '6元', '限购1']);
  await tap(rowsOf(daily)[0].tm('btn_buy'));
  // The bought pack moves from the top to the end of the list, with none left to buy.
  expect([
    texts(daily, 'lb_title')[0],
    daily.tm('list', List).getItemDatas<{ left: number }>().at(-1)?.left,
  ]).toEqual(['佳酿礼包', 0]);

  const recharge = await open(Recharge);
  // These 6 yuan are the pack bought above, so this check depends on that purchase.
  expect(rowsOf(recharge)[0].tm('lb_pro').text).toBe('6/6元');
  const { diamond } = game.player.role;
  await tap(rowsOf(recharge)[0].tm('btn_get'));
  // The claimed reward leaves the diamonds as they were, and the next tier, 30 yuan, moves to the
  // top.
  expect(game.player.role.diamond).toBe(diamond);
  expect(rowsOf(recharge)[0].tm('lb_task').text).toBe('累计充值30元');
});

it('mails unclaimed rewards at the end, and returns as another edition', async () => {
  await open(Login);
  // The order is placed and paid directly in the player's data, without going through a screen.
  game.change(player => payOrder(player, placeOrder(player, { goodsId: 1002, linkId: '', extend: {} })));
  // Moving the clock doesn't run timers by itself. The second that passes next lets the screen's
  // own timer notice the end and close it.
  clock.now += 7 * day;
  await clock.pass(1000);
  await screensSettled();
  expect(hall().isLoad).toBe(false);
  await DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(201);
  expect(mailsOf(game.player).map(({ title }) => title)).toContain('招募盛宴：未领奖励');
  await open(Login);
  // The new edition has another name and counts the login days from 1 again.
  expect([hall().ui!.com.tm('name').text, texts(page(), 'lb_title')[0]]).toEqual(['群英盛宴', '累计登录1天']);
});
