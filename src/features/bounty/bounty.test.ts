/*
 * Plays through the endless trial's pass in a local game: free claims, a late purchase, then the
 * paid claims. The game is entered once and shared, so progress and purchases carry over from one
 * case to the next.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { trialOf } from '#sandbox/game-copy/endless-trial/endless-trial';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { heroSouls } = Currency;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['bounty'] });
  // Importing the feature registers its controller with `DI.CtrlMgr`, which the first case uses to
  // open the screen.
  await import('.');
  game.payAtOnce();
});

it('gives free rewards, and all reached paid ones after a late purchase', async () => {
  game.change(player => {
    // Reaches the first two tasks but not the third, whose target is 30.
    trialOf(player).best = 25;
  });
  await DI.CtrlMgr.getCtrlBounty(passes => passes.openLayerBountyGodHero());
  await screensSettled();
  const { com } = DI.CtrlMgr.CtrlBounty!.tmUI.get('BountyGodHero')!.ui!;
  const list = com.tm('list', List);
  const node = (at: number) => {
    // The list is virtual, so an item has to be scrolled into view before it has a child
    // component.
    list.scrollToView(at);
    return list.getChildAt(list.itemIndexToChildIndex(at)) as Component;
  };
  const free = (at: number) => node(at).tm('com_item', Component);
  const paid = (at: number) => node(at).tm('list_item', List).children[0] as Component;
  const states = (cell: (at: number) => Component) => [0, 1, 2].map(at => cell(at).tmc('状态').selectedPage);

  expect([node(2).tm('文本_值').text, states(free), states(paid)]).toEqual([
    '30',
    ['可领取', '可领取', '不可领取'],
    ['不可领取', '不可领取', '不可领取'],
  ]);
  await tap(free(0));
  expect(game.rewards).toHaveLength(1);
  expect(game.player.count(heroSouls)).toBe(130);

  const key = com.tm('按钮_购买');
  expect(key.text).toBe('98元');
  await tap(key);
  expect([key.text, states(free), states(paid)]).toEqual([
    '已购买',
    ['已领取', '已领取', '不可领取'],
    ['可领取', '可领取', '不可领取'],
  ]);
  // Counted after the purchase, so that goods from the offer itself don't distort the difference.
  const before = game.player.count(heroSouls);
  await tap(paid(1));
  // Only the second task's cell is tapped, yet both reached tasks pay out, 390 in all.
  expect(game.player.count(heroSouls) - before).toBe(180 + 210);
  await tap(key);
  expect(game.player.count(heroSouls) - before).toBe(180 + 210);
});

it('refuses paid rewards without the pass', async () => {
  // A refused claim resolves to `undefined` and does not reject.
  const answer = await DI.ModelMgr.ModelStage.requestCmdTaskTakeHighReward(50_001);
  expect(answer).toBeUndefined();
});
