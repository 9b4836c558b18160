/*
 * Plays the lucky star wheel in a local game: selecting rewards, drawing a full round, resetting,
 * an odd answer, and the end of the event. The tests share one game and its rounds carry over, so
 * their order matters: the resets in the first two make room for a new selection, and the last
 * test draws with the rewards that the test before it selected. The helpers open the wheel, fill
 * the stars and wait for a prize.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { CmdActivityLuckyStarDrawRspMsg } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { openFunction } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlLuckStar } from './ctrl-lucky-star';

const star = 201551;
/** Prices of the twelve draws of a round. */
const costs = [3, 3, 3, 4, 4, 4, 4, 4, 5, 5, 5, 5];

let game: LocalGame;
let ctrl: CtrlLuckStar;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/lucky-star'] });
  await import('./ctrl-lucky-star');
  ctrl = DI.CtrlMgr.CtrlLuckStar!;
});

beforeEach(() =>
  game.change(player => {
    openActivity(player.world, 'luckyStar');
    // A full round costs 3*3 + 5*4 + 4*5 = 49 stars, so 100 are enough for each test.
    player.gain({ refId: star, number: 100 });
  }),
);

async function openWheel(): Promise<Component> {
  await openFunction(eCARD_FUNCTION_TYPE.luckStar);
  return ctrl.luckStarMian.ui!.com;
}

/** Taps an empty star and selects the last twelve rewards. */
async function choose(wheel: Component): Promise<void> {
  await tap(wheel.tm('item1'));
  const dialog = ctrl.luckSelectReward.ui!.com;
  const list = dialog.tm('list', List);
  for (let at = 0; at < 12; at++) {
    // With eleven selected, confirming has to fail. This leaves the tip 请选满十二份奖励, which the tests
    // take into account.
    if (at === 11) await tap(dialog.tm('btn_sure'));
    // The list is virtual and does not keep a cell for each row, so the row is scrolled into view
    // and then found by its item index, from 23 down to 12.
    list.scrollToView(23 - at);
    await clock.pass(20);
    const row = list.children.find(
      cell => list.childIndexToItemIndex(list.children.indexOf(cell)) === 23 - at,
    );
    await tap(row!);
  }
  await tap(dialog.tm('btn_sure'));
}

async function seePrize(): Promise<void> {
  // The prize can appear some time after the tap, so this waits for it, then closes it before the
  // test goes on.
  await clock.until(() => ctrl.luckStarRewardGet.ui?.isEnter, 50);
  ctrl.luckStarRewardGet.unload();
  await screensSettled();
}

const text = (wheel: Component, name: string) => wheel.tm(name).text;

it('draws each selected reward once, at rising prices, until the round is over', async () => {
  const wheel = await openWheel();
  await tap(wheel.tm('btn_luck'));
  await choose(wheel);
  expect(game.tips).toEqual(['主公尚未配置奖励，无法进行抽奖!', '请选满十二份奖励']);
  expect([wheel.tmc('state').selectedPage, text(wheel, 'text_round')]).toEqual(['2', '第零次']);

  const draw = vi.spyOn(DI.ModelMgr.ModelLuckStar, 'draw');
  for (const cost of costs) {
    const before = game.player.count(star);
    await tap(wheel.tm('btn_luck'));
    expect(before - game.player.count(star)).toBe(cost);
    await seePrize();
    const { index, selectResIds, useResIds } = (await draw.mock.results.at(-1)!.value)!;
    // The index counts stars from 1, and the reward drawn last is at the end of useResIds.
    expect(selectResIds[index - 1]).toBe(useResIds.at(-1));
    expect(wheel.tm(`item${index}.com_icon`).grayed).toBe(true);
  }
  draw.mockRestore();
  expect(text(wheel, 'text_round')).toBe('第十二次');
  await tap(wheel.tm('btn_luck'));
  expect(game.tips.at(-1)).toBe('已抽取完所有奖励，请重置开启下一轮!');

  const asked = vi.spyOn(ctrl.luckStarTips, 'load');
  await tap(wheel.tm('btn_reset'));
  // All twelve rewards are drawn, so the reset goes ahead without a question.
  expect(asked).not.toHaveBeenCalled();
  expect([wheel.tmc('state').selectedPage, text(wheel, 'text_round')]).toEqual(['1', '第零次']);
});

it('asks before a round is reset, and locks the selection during a round', async () => {
  const wheel = await openWheel();
  await choose(wheel);
  await tap(wheel.tm('btn_luck'));
  // The draw is still running here, which gives the tip 抽奖中 instead of the question.
  await tap(wheel.tm('btn_reset'));
  await seePrize();
  await tap(wheel.tm('btn_addItem'));
  // Skips the tip that choose() leaves when it confirms too early.
  expect(game.tips.slice(1)).toEqual(['抽奖中', '本轮已开始抽取，请先重置']);
  await tap(wheel.tm('btn_reset'));
  await tap(ctrl.luckStarTips.ui!.com.tm('btn_cancel'));
  expect(wheel.tmc('state').selectedPage).toBe('2');
  await tap(wheel.tm('btn_reset'));
  await tap(ctrl.luckStarTips.ui!.com.tm('btn_true'));
  expect(wheel.tmc('state').selectedPage).toBe('1');
});

it('shows the prize at once when the server names an unknown star', async () => {
  const wheel = await openWheel();
  await choose(wheel);
  // Reads the stored selection without drawing, to build an answer that names star 13 on a wheel
  // of 12.
  const { selectResIds, useResIds } = (await DI.ModelMgr.ModelLuckStar.requestTurn())!;
  const reward = [{ tlCmdGoods: [{ refId: Currency.gold, number: 1 }] }];
  const answer = { selectResIds, useResIds, reward, index: 13 } as unknown as CmdActivityLuckyStarDrawRspMsg;
  vi.spyOn(DI.ModelMgr.ModelLuckStar, 'draw').mockResolvedValueOnce(answer);
  await tap(wheel.tm('btn_luck'));
  expect(ctrl.luckStarRewardGet.isLoad).toBe(true);
});

it('closes when the event ends, even during a draw', async () => {
  const wheel = await openWheel();
  await tap(wheel.tm('btn_luck'));
  // The model gives seconds, while the clock counts in milliseconds.
  clock.now = DI.ModelMgr.ModelLuckStar.endActivityTime * 1000;
  await clock.pass(1000);
  await screensSettled();
  expect(ctrl.luckStarMian.isLoad).toBe(false);
});
