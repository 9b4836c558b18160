/*
 * Plays through the screens that follow a reward with heroes in it. `win` adds the goods to the
 * local player and shows them as a reward, and the tests then tap through the queue and check
 * which screen is loaded. Each test enters a new game, so a hero won in one is new again in the
 * next.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { Goods } from '#app/ref/row-shapes';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { guanYu, zhangLiao, zhaoYun } = HeroId;

let game: LocalGame;
beforeEach(async () => {
  game = await LocalGame.enter({ showsRewards: true });
});

async function win(goods: readonly Goods[]): Promise<void> {
  game.gain(goods);
  DI.CtrlMgr.CtrlTip.showRewardGet(goods);
  await screensSettled();
}

it('presents each new hero on a screen of his own, then the other rewards', async () => {
  const { rewardGet } = DI.CtrlMgr.CtrlTip;
  const { heroGained } = DI.CtrlMgr.CtrlHero;
  const name = () => heroGained.ui!.com.tm('lb_name').text;
  await win([
    { refId: Currency.gold, number: 5 },
    { refId: guanYu, number: 1 },
    { refId: zhangLiao, number: 2 },
  ]);
  expect([name(), rewardGet.isLoad]).toEqual(['关羽', false]);
  await tap(heroGained.ui!.com);
  expect([name(), rewardGet.isLoad]).toEqual(['张辽', false]);
  await tap(heroGained.ui!.com);
  expect([heroGained.isLoad, rewardGet.isLoad]).toEqual([false, true]);
  // Closes the rewards of the first round, so that the next check sees only what the second one
  // loads.
  rewardGet.unload();
  await screensSettled();

  await win([{ refId: guanYu, number: 1 }]);
  expect([heroGained.isLoad, rewardGet.isLoad], 'another copy of him').toEqual([false, true]);
});

it('shows the other rewards once after a double tap within a frame', async () => {
  const { heroGained } = DI.CtrlMgr.CtrlHero;
  await win([
    { refId: Currency.gold, number: 5 },
    { refId: zhaoYun, number: 1 },
  ]);
  const showRewards = vi.spyOn(DI.CtrlMgr.CtrlTip.rewardGet, 'load');
  // Not awaited, so that the second tap follows before the screens have settled after the first.
  void tap(heroGained.ui!.com);
  await tap(heroGained.ui!.com);
  expect(showRewards).toHaveBeenCalledOnce();
});
