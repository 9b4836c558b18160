/*
 * Checks the soul hero packs in a local game: unlocking by login days, reporting of purchases, and
 * closing at the end. The tests share the game and the clock, so the days passed in the first one
 * still count in the last.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { openActivity } from '#sandbox/events/running-activities';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/soul-hero'] });
  await import('..');
  // Payments complete at once, so the button can be checked right after the tap.
  game.payAtOnce();
  game.change(({ world }) => openActivity(world, 'monsterAppear'));
});

const open = () => openScreen(DI.CtrlMgr.CtrlActivity!._soulHero);

const price = (com: Component) => com.tm('btn_buy').tm('text_amount').text;
const days = (com: Component) => rowsOf(com, 'list_dayItem');

it('unlocks one pack for each day on which the player logs in', async () => {
  const com = await open();
  // None of the one allowed purchase has been made.
  expect(price(com)).toBe('6元(0/1)');
  await tap(com.tm('btn_buy'));
  expect(price(com)).toBe('已售完');
  await tap(days(com)[1]);
  expect(price(com)).toBe('未开启');
  await tap(com.tm('btn_buy'));
  expect(game.tips).toEqual(['尚未开启购买']);

  // Two days pass but only one more login is counted. The second pack therefore opens and the
  // third stays locked, which shows that logins count and not elapsed days.
  clock.now += 2 * day;
  game.change(player => countAction(player, 'comes again'));
  await clock.pass(3000);
  expect(price(com)).toBe('30元(0/1)');
  await tap(days(com)[2]);
  expect(price(com)).toBe('未开启');
});

it('reports purchases of one pack to the channel, and no others', async () => {
  await open();
  const paid = { orderId: '1', queryId: '1', goodsId: '1', linkId: '', payTime: 0 };
  const count = vi.spyOn(DI.SDKMgr.getSDK(), 'trackEvent');
  const offer = { jsonName: 'monsterAppearRechargeRef', subId: 3010101 };
  // Three payments arrive: broken JSON, another pack, and the reported one. Only the last may
  // reach the channel.
  for (const extend of ['{', JSON.stringify({ ...offer, subId: 1 }), JSON.stringify(offer)]) {
    game.change(player => player.push('CmdPayBC', { cmdPay: { ...paid, extend } }));
  }
  expect(count.mock.calls).toEqual([['buy_gift', '已购刘备礼包']]);
});

it('closes when the event ends', async () => {
  await open();
  // Added to the two days of the first test, this takes the clock past the end of the event.
  clock.now += 6 * day;
  await clock.pass(3000);
  await screensSettled();
  expect(DI.CtrlMgr.CtrlActivity!._soulHero.isLoad).toBe(false);
});
