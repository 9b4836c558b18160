/*
 * Plays the lottery page against a local game in which the festival is open. Both tests share one
 * game and one page, and the second relies on the first: its 60 draws are what complete the tasks
 * for 10, 30 and 60 draws. `showDrawn` is mocked, so the drawn goods are read from its calls.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { boatGoods } from '#ref/shared/duanwu-goods';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { zongzi } = boatGoods;
/**
 * Index of the lottery among the hub's `pages`, counted from 0.
 */
const lotteryPage = 2;

let game: LocalGame;
let page: Component;
const showDrawn = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['duanwu', 'summon'] });
  await import('./index');
  vi.spyOn(DI.ModelMgr.ModelSummon, 'showDrawn').mockImplementation(showDrawn);
  game.change(({ world }) => openActivity(world, 'dragonBoat'));
  const main = DI.CtrlMgr.CtrlDuanWu!.DuanWuMain;
  main.load(lotteryPage);
  await screensSettled();
  // The tab is entered asynchronously, so its component is taken only once `isEnter` is true.
  await clock.until(() => main.getRunningTab()?.ui?.isEnter);
  await screensSettled();
  page = main.getRunningTab()!.ui!.com;
});

const gain = (number: number) => game.gain({ refId: zongzi, number });
const costs = () => ['one', 'ten', 'fifty'].map(name => page.tm(`consume_${name}.lb_consume`).text);
const luck = () => {
  const { value, max } = page.tm('sli_progress', ProgressBar);
  return [page.tm('lb_luck').text, value, max];
};
it('50 draws cost 45 dumplings, and full luck guarantees the chosen reward', async () => {
  // Until a reward is chosen the luck bar has maximum 0; choosing the shards below raises it to
  // 60.
  expect([costs()[0], luck()]).toEqual(['[color=#ff0000]0[/color]/1', ['0', 0, 0]]);
  await tap(page.tm('btn_one'));
  expect(game.tips).toEqual(['道具不足']);

  await tap(page.tm('btn_add_big'));
  const wishes = screen('SelectLikeReward');
  await tap(wishes.tm('btn_select'));
  expect(game.tips.at(-1)).toBe('未选择心仪奖励');
  const [, , , shards] = rowsOf(wishes);
  expect(shards.tm('lb_count').text).toBe('剩余:5');
  await tap(shards);
  await tap(wishes.tm('btn_select'));
  expect([page.tmc('selectReward').selectedPage, luck()]).toEqual(['1', ['0', 0, 60]]);

  // Fifty draws take 45 of the 56 dumplings. The 11 that are left pay for the ten draws after
  // them.
  gain(56);
  expect(costs()[2]).toBe('[color=#33FF33]56[/color]/45');
  await tap(page.tm('btn_fifty'));
  expect([game.player.count(zongzi), luck()]).toEqual([11, ['50', 50, 60]]);
  const isWish = ({ refId, number }: Goods) => refId === Item.shardsOf5Stars && number === 50;
  expect(showDrawn.mock.lastCall![0].some(isWish)).toBe(false);
  // Luck stands at 50 of 60, so these ten draws fill it: the chosen reward comes exactly once, and
  // luck starts again at 0.
  await tap(page.tm('btn_ten'));
  expect(showDrawn.mock.lastCall![0].filter(isWish)).toHaveLength(1);
  expect(luck()[0]).toBe('0');
});

it('rewards for many draws can be claimed, and the badge is lit until then', async () => {
  expect(page.tmc('hasRed').selectedPage).toBe('1');
  await tap(page.tm('btn_reward'));
  const rows = () => rowsOf(screen('DuanWuTask'), 'list_task');
  expect(rows().map(row => [row.tm('lb_prop').text, row.tm('btn_get').enabled])).toEqual([
    ['10/10', true],
    ['30/30', true],
    ['60/60', true],
    ['60/100', false],
    ['60/150', false],
    ['60/200', false],
  ]);
  // A claimed row leaves the top of the list, so the first row is the next one to claim each time.
  for (let count = 0; count < 3; count++) await tap(rows()[0].tm('btn_get'));
  expect(game.rewards).toHaveLength(3);
  expect([rows()[0].tm('lb_prop').text, page.tmc('hasRed').selectedPage]).toEqual(['60/100', '0']);
});
