/*
 * Plays the soul hall headlessly against a local game, from the first win to the sweeps the server
 * refuses. The tests share one player and one open hall, so their order matters: the first wins
 * the first soul and uses one of three sweeps, the second empties `game.battles`, and the later
 * ones build on both.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { RequestTianMingHunDianSweep } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { fightWithTeam, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlTianminghundian } from '.';

const souls = 1_500_014;
const first = 62_000_001;

let game: LocalGame;
let hall: Component;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['tianminghundian'] });
  await import('.');
  game.change(player => {
    player.role.level = 80;
    trainHeroes(player, { level: 180, star: 12 });
  });
  const { Tianminghundian } = (await DI.CtrlMgr.getCtrlTianminghundian()) as CtrlTianminghundian;
  Tianminghundian.load();
  await screensSettled();
  hall = Tianminghundian.ui!.com;
});

/**
 * Reads the controls anew at each call, because the hall changes them in place.
 */
const state = () => ({
  page: hall.tm('按钮_挑战').tmc('状态').selectedPage,
  isFirst: rowsOf(hall, 'list_reward').map(row => row.tmc('首次').selectedPage === '是'),
  left: hall.tm('文本_次数').text,
});

it('a soul is won in one battle and then swept without one', async () => {
  expect(state()).toEqual({ page: '挑战', isFirst: [true, true, true, true], left: '3' });
  await tap(hall.tm('按钮_挑战'));
  await fightWithTeam();
  const { report } = game.battles.at(-1)!;
  expect([report.stageRefId, report.fightType, state().page]).toEqual([first, 63, '挑战']);
  // Starting the battle doesn't count as a win: the button stays at 挑战 until this message reports
  // one. The win itself uses up no sweep, so 3 are still left below.
  await DI.ModelMgr.Modelbattle.cmdBattleEndReqMsg(first, true, undefined, report.battleId);
  await screensSettled();
  expect(state()).toEqual({ page: '扫荡', isFirst: [false, false, false], left: '3' });

  const before = game.player.count(souls);
  await tap(hall.tm('按钮_挑战'));
  expect([game.rewards.length, state().left]).toEqual([1, '2']);
  expect(game.player.count(souls)).toBeGreaterThan(before);
});

it('each hero has his own battle; closing the team selection starts none', async () => {
  game.battles.length = 0;
  await tap(rowsOf(hall, 'list')[1]);
  expect([hall.tm('name').text, state().page]).toEqual(['周瑜', '挑战']);
  const { heroFormation } = DI.CtrlMgr.CtrlHero;
  await tap(hall.tm('按钮_挑战'));
  heroFormation.unload();
  await screensSettled();
  // Opens the same team selection by another way. The callback that the hall gave to the closed
  // one must not fire now.
  heroFormation.load({ refId: 1, lockType: true });
  await screensSettled();
  await fightWithTeam();
  expect(game.battles).toEqual([]);
});

it('an unfinished battle is resumed before another one starts', async () => {
  await tap(rowsOf(hall, 'list')[1]);
  await tap(hall.tm('按钮_挑战'));
  await fightWithTeam();
  // The previous test left the list empty, so this is the battle just started against the second
  // hero.
  const [left] = game.battles;
  DI.CtrlMgr.CtrlBattle.battleMgr.addReport(left);
  await tap(rowsOf(hall, 'list')[2]);
  await tap(hall.tm('按钮_挑战'));
  // The third hero was chosen, yet the second one's report is entered again.
  expect(game.battles).toEqual([left, left]);
});

// Soul 1 was won and swept once above, so 2 sweeps are left and 3 are too many.
it.each([
  ['a soul that was never won', 2, 1, '通关后方可扫荡'],
  ['more than a day allows', 1, 3, '剩余次数不足'],
  ['a negative number', 1, -1, '剩余次数不足'],
])('the server refuses to sweep %s', async (_what, refId, times, reason) => {
  expect(await DI.Net.send(new RequestTianMingHunDianSweep({ refId, times }))).toBeUndefined();
  expect(game.tips).toEqual([reason]);
});
