/*
 * Plays the sign-in window against a local game, from the first login through two claims to the
 * next day. The steps build on each other: each expectation relies on the days claimed and the
 * tips collected before it.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['sign-in-act'] });
  await import('./index');
});

async function open(): Promise<Component> {
  const signIn = await DI.CtrlMgr.getCtrlSignInAct();
  return openScreen(signIn!.SignInAct);
}

it('each login day has a gift, which can still be claimed later', async () => {
  clock.now += 2 * day;
  await clock.pass(1000);
  const screen = await open();
  const days = () => rowsOf(screen, 'list_day');
  const shown = () => [screen.tm('lb_day').text, screen.tmc('状态').selectedPage];
  const take = () => tap(screen.tm('btn_get'));
  // The player has logged in on two days, the first and the third.
  expect(
    days()
      .map(day => day.tmc('红点').selectedPage)
      .join(''),
  ).toBe('有有无无无无无');
  expect(shown()).toEqual(['1', '可领取']);

  const diamonds = game.player.role.diamond;
  // Two taps at once claim one day only: the window moves on to day 2, which is still open, and no
  // tip appears.
  await Promise.all([take(), take()]);
  expect([shown(), game.tips]).toEqual([['2', '可领取'], []]);
  await take();
  // Nothing is open any more, so the window falls back to today, the second login day.
  expect(shown()).toEqual(['2', '已领取']);
  expect(game.player.role.diamond).toBe(diamonds + 400);
  expect(game.rewards).toHaveLength(2);

  await take();
  // Index 4 is day 5, which is still locked.
  await tap(days()[4]);
  expect(shown()).toEqual(['5', '不可领取']);
  await take();
  expect(game.tips).toEqual(['已领取', '登录第5天可领取']);

  await game.nextDay();
  expect(shown()).toEqual(['3', '可领取']);
});
