/*
 * Checks when the sale of week cards stops, then plays a card through in a local game: purchase,
 * daily claims, missed days, a free card and the end of the sale. The second test is one long
 * story on a shared clock, so each step builds on the purchases and claims before it.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { buyEndOf } from './week-cards';

let game: LocalGame;

beforeAll(async () => {
  // Noon of a game day, because game days begin at 16:00 UTC. The short waits below therefore
  // never cross into another day.
  clock.now = Date.UTC(2027, 0, 9, 4);
  game = await LocalGame.enter({ features: ['activity/week-card'] });
  await import('..');
  game.payAtOnce();
  game.change(({ world }) => openActivity(world, 'weekcard'));
});

it.each([
  ['its last second', Date.UTC(2027, 0, 20, 15, 59, 59)],
  ['the midnight after it', Date.UTC(2027, 0, 20, 16)],
])('a card bought at the last moment still has seven days, if the event ends at %s', (_case, end) => {
  // Both ends belong to the game day that begins on January 19 at 16:00 UTC. Six days before the
  // end of that day is January 14 at 16:00. A card bought one second earlier has its first day on
  // the 14th and its seventh on the 20th.
  expect(buyEndOf(end / 1000) * 1000).toBe(Date.UTC(2027, 0, 14, 16));
});

/**
 * Looks the card up in the running tab on each call, because a tap on another key switches the
 * tab.
 */
const card = (name = 'com_left') =>
  DI.CtrlMgr.CtrlActivity!.activityWeekCard.ui!.runingTab!.com.tm(name, Component);
const state = (com: Component) => com.tmc('状态').selectedPage;
const days = (com: Component) => [1, 2, 3].map(number => state(com.tm2(`com_node${number}`, Component)));

it('pays out daily, keeps missed days, and stops the sale when too few days are left', async () => {
  const com = await openScreen(DI.CtrlMgr.CtrlActivity!.activityWeekCard);
  const keys = () => rowsOf(com, 'list_page');
  const isLit = () => keys()[0].tmc('红点').selectedPage;
  expect([card().tm('btn_buy').text, state(card()), isLit()]).toEqual(['30元', '未购买', '无']);
  await tap(card().tm('btn_buy'));
  expect([state(card()), isLit(), days(card())]).toEqual([
    '可领取',
    '有',
    ['可领取', '不可领取', '不可领取'],
  ]);
  const before = game.player.count(Item.ascensionPill);
  await tap(card().tm('btn_get'));
  expect([game.player.count(Item.ascensionPill), state(card()), isLit()]).toEqual([
    before + 80,
    '已领取',
    '无',
  ]);

  clock.now += 2 * day;
  await clock.pass(3000);
  // Three days are due and one is claimed, so two wait. Each claim below pays for one day only.
  expect(days(card())).toEqual(['已领取', '可领取', '可领取']);
  await tap(card().tm('btn_get'));
  expect(days(card())).toEqual(['已领取', '已领取', '可领取']);

  expect(keys()[1].tmc('红点').selectedPage, 'one costs nothing').toBe('有');
  await tap(keys()[1]);
  expect(card().tm('btn_buy').text).toBe('免费');
  await tap(card().tm('btn_buy'));
  expect(state(card())).toBe('可领取');

  // The left card was bought four days ago and stays valid, while the right one was never bought
  // and its sale has ended.
  clock.now += 4 * day;
  await clock.pass(3000);
  const other = card('com_right');
  expect([other.tmc('过期').selectedPage, card().tmc('过期').selectedPage]).toEqual(['是', '否']);
  await tap(other.tm('btn_out_of_date'));
  expect(game.tips).toEqual(['购买已结束，请期待下次活动']);
});
