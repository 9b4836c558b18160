/*
 * The tests play the recharge funds in one local game, by tapping the screens and, for the
 * refusals, by sending requests directly. The game is shared, so purchases, levels and claims
 * carry over from test to test. The third test, for example, claims from the fund that the second
 * one bought, so the order matters.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { RequestRechargeFundTakeReward, RequestRechargeTypeTakeReward } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { diamonds } = Currency;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['recharge-fund'] });
  await import('./index');
  // After this, a tap on a buy button is enough for the tests to see the purchase.
  game.payAtOnce();
});

/**
 * Opens the layer and taps the button at index `fund`, in the order of `funds`: 0 is the login
 * fund, 1 the level fund. `keys` and `rows` are functions, so each call reads the lists as they
 * are after the latest redraw.
 */
async function open(fund: number) {
  await openFunction(eCARD_FUNCTION_TYPE.RECHARGE_FUND);
  const { ui } = DI.CtrlMgr.CtrlrechargeFund!.RechargeFundMain;
  const keys = () => rowsOf(ui!.com, 'list_tab');
  await tap(keys()[fund]);
  const { com } = ui!.runingTab!;
  return { com, keys, rows: () => rowsOf(com) };
}

const pages = (rows: Component[], name: string) => rows.map(row => row.tmc(name).selectedPage);

it('claims all login days at once, including those before the purchase', async () => {
  // Lets days pass before the purchase, which the fund must still pay for.
  clock.now += 2 * day;
  const { com, rows } = await open(0);
  expect([com.tm('btn_buy').text, com.tm('btn_buy').visible, com.tm('btn_sign').visible]).toEqual([
    '68元',
    true,
    false,
  ]);
  await tap(com.tm('btn_buy'));
  expect([com.tm('btn_buy').visible, com.tm('btn_sign').visible]).toEqual([false, true]);
  // parseInt stops at the unit, so '3天' gives 3. That many rows must be taken after one tap.
  const reached = Number.parseInt(com.tm('lb_get_day').text, 10);
  await tap(com.tm('btn_sign'));
  expect(pages(rows(), '已领取').filter(page => page === '是')).toHaveLength(reached);
  // Nothing is due any more, so this tap gives the tip.
  await tap(com.tm('btn_sign'));
  expect(game.tips).toEqual(['今天已经签到了']);

  await game.nextDay();
  expect([com.tm('lb_get_day').text, com.tm('btn_sign').grayed]).toEqual([`${reached + 1}天`, false]);
});

it('pays for levels once the fund is bought, and lists claimable steps first', async () => {
  game.change(({ role }) => {
    // Level 17 reaches the first two steps, the second of which needs 15, but not the third.
    role.level = 17;
  });
  const { com, keys, rows } = await open(1);
  expect(pages(rows().slice(0, 3), '状态')).toEqual(['不可领取', '不可领取', '不可领取']);
  await tap(com.tm('btn_buy'));
  expect([pages(rows().slice(0, 3), '状态'), rows()[1].tm('lb_name').text]).toEqual([
    ['可领取', '可领取', '不可领取'],
    '已达到15级 (17/15)',
  ]);
  expect(keys()[1].tmc('红点').selectedPage).toBe('有');
  const before = game.player.count(diamonds);
  await tap(rows()[0].tm('btn_get'));
  expect(game.player.count(diamonds)).toBeGreaterThan(before);
  // The claimed step moves to the end of the list, so the step for level 15 is now at index 0
  // instead of 1.
  expect(rows()[0].tm('lb_name').text).toBe('已达到15级 (17/15)');
});

it('loads a fund only once after a claim', async () => {
  const { rows } = await open(1);
  // The spy starts after the screen has opened, so only the messages of the claim count: the claim
  // itself and a single reload.
  const send = vi.spyOn(DI.Net, 'send').mockClear();
  await tap(rows()[0].tm('btn_get'));
  expect(send.mock.calls.map(([request]) => request.getReqMsgProtoName())).toEqual([
    'CmdRechargeFundTakeRewardReqMsg',
    'CmdRechargeTypeInfoReqMsg',
  ]);
});

/**
 * Bypasses the tab, which wouldn't offer these claims, to test how the game answers them.
 */
const take = (type: number, ...refId: number[]) =>
  DI.Net.send(new RequestRechargeFundTakeReward({ type, refId }));

it.each([
  ['what was not paid for', () => take(504, 504_001)],
  ['what is not reached', () => take(501, 501_012)],
  ['the same twice', () => take(501, 501_002, 501_002)],
  [
    'a step as if it were a gift',
    () => DI.Net.send(new RequestRechargeTypeTakeReward({ type: 501, refId: 501_002 })),
  ],
])('refuses %s', async (_name, ask) => {
  const before = game.player.count(diamonds);
  // A refusal arrives as an undefined answer. In the case with the same step twice, not even one
  // of the two may be paid.
  expect(await ask()).toBeUndefined();
  expect(game.player.count(diamonds)).toBe(before);
});
