/*
 * Plays through the event's pages in a local game with a controlled clock, and checks what the
 * screens show as well as what the player receives. The tests share one game, and `beforeEach`
 * opens the event anew for them. `open` brings up a page and waits for it, while `visit` sends a
 * heartbeat so that the game handles a request after time or the player's data has changed.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { RequestHeartBeat } from '#app/generated/requests';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { festivalGoods } from '#ref/shared/festival-goods';
import { day } from '#sandbox/core/durations';
import { openActivity, packsOf } from '#sandbox/events/running-activities';
import { mailsOf } from '#sandbox/mail/mails';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { carnivalTables } from './table-names';

/**
 * Positions in the main window's `pages`. Counting starts at 0 with the lottery, which these tests
 * don't open.
 */
const [gifts, plans, ranking, shop, login] = [1, 2, 3, 4, 5];
const { unityCoin } = festivalGoods;
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['merge-carnival', 'rank', 'people'] });
  // Importing the module registers the controller that `open` reads.
  await import('./index');
  game.payAtOnce();
});

beforeEach(() => {
  // Time moves on first, so the new run starts at least 30 days after the previous one.
  clock.now += 30 * day;
  game.change(({ world }) => openActivity(world, 'mergeCarnival'));
});

async function open(place: number): Promise<Component> {
  const { main } = DI.CtrlMgr.CtrlMergeCarnival!;
  main.load(place);
  // The first wait is for the window. The one after `isEnter` covers what the tab itself loads on
  // entry.
  await screensSettled();
  await clock.until(() => main.getRunningTab()?.ui?.isEnter);
  await screensSettled();
  return main.getRunningTab()!.ui!.com;
}

const visit = () => DI.Net.send(new RequestHeartBeat());

it('gift packs are sold in order', async () => {
  const page = await open(gifts);
  const shown = () => [page.tm('btn_buy').text, page.tm('lb_limit').text, page.tmc('限购').selectedPage];
  expect(shown()).toEqual(['6元', '限购5/5', '否']);
  const chain = packsOf(game.player, DI.ModelMgr.ModelMergeCarnival.actId, carnivalTables.gifts);
  // The order is enforced behind the page too: a pack out of turn is refused while nothing has
  // been bought.
  expect(() => chain.open(2)).toThrow('请先购买前一份礼遇');

  for (let bought = 0; bought < 2; bought++) await tap(page.tm('btn_buy'));
  expect(shown()).toEqual(['68元', '限购3/5', '否']);
  for (let bought = 0; bought < 3; bought++) await tap(page.tm('btn_buy'));
  expect(shown().slice(1)).toEqual(['限购0/5', '是']);
});

it('a plan pays daily, and the remaining days when the event ends', async () => {
  const page = await open(plans);
  const taken = () => rowsOf(page, 'list_reward').map(cell => cell.tmc('已领取').selectedPage === '是');
  const letters = () => mailsOf(game.player).map(({ title }) => title);
  await tap(page.tm('btn_page2'));
  await tap(page.tm('btn_buy'));
  // Day 1 is paid on purchase, so the first unpaid day is at index 1. The other plan must stay
  // unbought.
  expect([page.tmc('已购买').selectedPage, taken().indexOf(false)]).toEqual(['是', 1]);
  await tap(page.tm('btn_page1'));
  expect([page.tmc('已购买').selectedPage, taken().includes(true)]).toEqual(['否', false]);

  clock.now += 2 * day;
  await visit();
  // The day of purchase and two more days make three letters.
  expect(letters().slice(-3)).toEqual([1, 2, 3].map(number => `元宝计划·第二周：第${number}日`));
  clock.now += 5 * day;
  await visit();
  const { goods } = mailsOf(game.player).findLast(({ title }) => title.includes('未领奖励'))!;
  const placeReward = 1000;
  // Three of seven days were paid, so four remain: 600 + 800 + 800 + 1888 = 4088. With 1000 for
  // the ranking place, the mail holds 5088 diamonds in one entry.
  expect(goods).toContainEqual({ refId: Currency.diamonds, number: 600 + 800 + 800 + 1888 + placeReward });
});

it("the ranking shows who holds a rank, and the player's own reward", async () => {
  const page = await open(ranking);
  const own = page.tm('item_my_rank', Component);
  expect([own.tm('lb_name').text, rowsOf(own, 'reward_list')]).toEqual(['未进入排行', []]);
  game.change(player => countAction(player, 'recharge', 60_000));
  await visit();
  // The ranking loads its data on entry, so the test leaves the page and comes back. `own` still
  // refers to the row from the first visit.
  await open(gifts);
  const [first, , , fourth] = rowsOf(await open(ranking), 'list_reward');
  expect([own.tm('lb_name').text, own.tm('lb_charge').text]).toEqual(['第1名', '6000']);
  expect(first.tm('lb_name').text).toBe(game.player.role.nickname);
  expect([fourth.tm('lb_rank').text, fourth.tmc('有排名').selectedPage]).toEqual(['4-10', '否']);
});

it('the shop lists goods for coins next to packs for money', async () => {
  game.change(player => {
    player.role.vipLevel = 0;
    // Coins from earlier play are spent first, so that the balance is exactly 1000.
    player.pay({ refId: unityCoin, number: player.count(unityCoin) });
    player.gain({ refId: unityCoin, number: 1000 });
  });
  const page = await open(shop);
  const list = page.tm('list_goods', List);
  const [, shards] = rowsOf(page, 'list_goods');
  expect([page.tm('lb_coin').text, shards.tm('lb_price').text, shards.tm('lb_delay').text]).toEqual([
    '1000',
    '480',
    '5',
  ]);
  // A double tap buys one piece.
  for (let taps = 0; taps < 2; taps++) await tap(shards.tm('btn_buy'));
  await clock.pass(400);
  await screensSettled();
  // One piece costs 480, so 1000 becomes 520 and the stock falls from 5 to 4, despite two taps.
  expect([page.tm('lb_coin').text, rowsOf(page, 'list_goods')[1].tm('lb_delay').text]).toEqual(['520', '4']);
  expect(game.rewards.at(-1)).toEqual([{ refId: Item.shardsOf5Stars, number: 10 }]);

  // Goods with a VIP requirement come last, sorted by level.
  const last = list.getItemDatas<{ refShop?: { parameter?: string } }>().slice(-2);
  expect(last.map(({ refShop }) => refShop?.parameter)).toEqual(['4', '7']);
});

it('tapping quickly on a slow connection claims the daily gift once', async () => {
  const page = await open(login);
  // The current implementation is kept so that delayed requests can still be forwarded, and so
  // that it can be put back at the end.
  const send = vi.mocked(DI.Net.send).getMockImplementation()!;
  const slow = vi.spyOn(DI.Net, 'send').mockImplementation(async request => {
    // Requests wait 200 while taps come 150 apart, so the second tap lands before the first
    // request has even been forwarded.
    await new Promise<void>(resolve => void frames.after(200, resolve));
    return send(request);
  });
  for (let taps = 0; taps < 4; taps++) {
    page.tm('btn_sign').emit('click');
    await clock.pass(150);
  }
  await clock.pass(1000);
  slow.mockImplementation(send);
  expect([game.rewards.length, game.tips]).toEqual([1, []]);
});
