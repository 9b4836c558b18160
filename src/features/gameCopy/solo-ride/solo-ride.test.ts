/*
 * Plays the ride through its screens against a local game, with the handling of battle wins and
 * losses replaced by counters. One game serves all tests, so each test begins with a new day,
 * cleared counters and a retrained team; the order of steps within a test matters, because they
 * build on the progress made before. The first test covers victories, chests and midnight, the
 * second defeat and revival, and the last checks the progress object alone.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { heroFormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { CmdExpeditionInstanceInfo } from '#app/generated/messages';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { fightWithTeam, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlGameCopy } from '../index';
import { ExpeditionInstanceInfoVO } from './expedition-instance-info-vo';

const { diamonds, rideCoins } = Currency;

let game: LocalGame;
let copies: CtrlGameCopy;
const won = vi.fn();
const lost = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['game-copy', 'friend', 'arena', 'people'] });
  await import('../index');
  copies = (await DI.CtrlMgr.getCtrlGameCopy())!;
  const { CtrlBattle } = DI.CtrlMgr;
  vi.spyOn(CtrlBattle, 'addBattleWin').mockImplementation(won);
  vi.spyOn(CtrlBattle, 'addBattleFail').mockImplementation(lost);
});

/** Each test starts on a new day, with a strong team. */
beforeEach(async () => {
  await nextDay();
  for (const spy of [won, lost]) spy.mockClear();
  train(200);
});

/** The client checks the date once a second. */
async function nextDay(): Promise<void> {
  // The second passed after the jump lets the date check run and notice the new day.
  clock.now += day;
  await clock.pass(1000);
  await screensSettled();
}

function train(level: number): void {
  game.change(player => {
    Object.assign(player.role, { level: 40, diamond: 1000 });
    // Level 200 gives the strong team with 10 stars, level 8 the weak one with 1 star.
    trainHeroes(player, { level, star: level > 100 ? 10 : 1 });
    const { CmdFormationVO } = player.records;
    const { monsters } = CmdFormationVO.get(heroFormationType.stage);
    // The ride gets the heroes of the stage team, and a team that isn't empty is what
    // `canSkipBattles` asks for.
    CmdFormationVO.get(heroFormationType.expedition).monsters = monsters;
  });
}

const uiOf = (proxy: AnyProxy): Component => proxy.ui!.com;
/**
 * Places count from 1 and include the chests, so place 5 is stage 4, and places 4 and 8 are chests
 * 1 and 2.
 */
const nodeAt = (place: number) => uiOf(copies.gameCopyExpedition).tm(`com_move.group_middle.item_${place}`);
const tapNode = (place: number) => tap(nodeAt(place).tm('btn_click'));
const statesOf = (controller: string, ...places: number[]) =>
  places.map(place => nodeAt(place).tmc(controller).selectedPage);

const stage = () => uiOf(copies.gameCopyExpeditionChapterInfo);

/**
 * Returns the chooser, so it suits only a day without a chosen difficulty; otherwise the map would
 * open instead.
 */
async function rideOut(): Promise<Component> {
  await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.QIANLIDANJI);
  await screensSettled();
  return uiOf(copies.gameCopyExpeditionChooseLevel);
}

it('three victories unlock a chest, and midnight ends the ride', async () => {
  const choice = await rideOut();
  await tap(choice.tm('btn_level2'));
  expect(game.tips).toEqual(['通关上一难度后开启']);
  await tap(choice.tm('btn_level1'));
  const map = uiOf(copies.gameCopyExpedition);
  expect([copies.gameCopyExpeditionChooseLevel.isLoad, map.tm('lb_difficulty').text]).toEqual([
    false,
    '千里单骑(普通)',
  ]);
  const friends = map.tm('btn_friend_help');
  await tap(friends);
  const lending = uiOf(copies.gameCopyFriendMain).tm('btn_dispatch');
  expect([friends, lending].map(key => key.tmc('红点').selectedPage)).toEqual(['有', '有']);
  copies.gameCopyFriendMain.unload();
  await screensSettled();
  // Place 19 is the last stage, number 15: 19 less the 4 chests before it.
  expect(statesOf('挑战状态', 1, 2, 19)).toEqual(['可挑战', '不可挑战', '不可挑战']);
  await tapNode(2);
  expect(game.tips.at(-1)).toBe('请先通过前置关卡');

  await tapNode(1);
  await tap(stage().tm('btn_fight'));
  await fightWithTeam();
  expect([game.battles.length, copies.gameCopyExpeditionChapterInfo.isLoad]).toEqual([1, false]);

  await tapNode(2);
  // Turns on skipping, which is saved with the team and so still holds for the next stage.
  await tap(stage().tm('tg'));
  await tap(stage().tm('btn_fight'));
  await tapNode(3);
  await tap(stage().tm('btn_fight'));
  // Only the first battle was played; the two skipped ones are the two counted wins.
  expect([game.battles.length, won.mock.calls.length]).toEqual([1, 2]);

  expect(statesOf('挑战状态', 1, 2, 3, 5)).toEqual(['已通关', '已通关', '已通关', '可挑战']);
  expect(statesOf('宝箱状态', 4, 8)).toEqual(['可领取', '不可领取']);
  const owned = game.player.count(rideCoins);
  await tap(map.tm('btn_one_key_rewards'));
  expect([statesOf('宝箱状态', 4), map.tm('btn_one_key_rewards').visible]).toEqual([['已领取'], false]);
  const found = map.tm('list_day_reward', List).getItemDatas<{ refId: number; number: number }>();
  // The ride coins owned all come from this ride, so the sum in the list equals the player's
  // count.
  expect(found[0]).toEqual({ refId: rideCoins, number: game.player.count(rideCoins) });
  expect(game.player.count(rideCoins)).toBeGreaterThan(owned);

  await tapNode(3);
  expect([stage().tm('btn_fight').text, stage().tm('btn_fight').enabled]).toEqual(['已通关', false]);
  await nextDay();
  expect([copies.gameCopyExpedition.isLoad, copies.gameCopyExpeditionChapterInfo.isLoad]).toEqual([
    false,
    false,
  ]);
});

it('both sides keep their wounds, and some of the fallen heroes can be revived', async () => {
  train(8);
  await tap((await rideOut()).tm('btn_level1'));
  await tapNode(1);
  await tap(stage().tm('btn_fight'));
  expect([won.mock.calls.length, lost.mock.calls.length]).toEqual([0, 1]);
  expect(statesOf('挑战状态', 1)).toEqual(['可挑战']);
  await tapNode(1);
  const keepers = () =>
    stage()
      .tm('list_enemys', List)
      .getItemDatas<{ nowHpRatio: number }>()
      .map(({ nowHpRatio }) => nowHpRatio);
  // Kept for the last check, which compares each keeper's life with this state.
  const lives = keepers();
  expect(Math.min(...lives)).toBeLessThan(100);
  await tap(stage().tm('btn_fight'));
  // The whole team has fallen, so the player has to choose other heroes.
  const { heroFormation } = DI.CtrlMgr.CtrlHero;
  expect([lost.mock.calls.length, game.tips, heroFormation.isLoad]).toEqual([
    1,
    ['上阵武将已全部阵亡'],
    true,
  ]);
  heroFormation.unload();
  copies.gameCopyExpeditionChapterInfo.unload();
  await screensSettled();

  await tap(uiOf(copies.gameCopyExpedition).tm('btn_reborn'));
  const revival = uiOf(copies.gameCopyExpeditionReborn);
  const fallen = () => rowsOf(revival, 'list_hero');
  // All five heroes of the team have fallen, and neither of the two revivals is used.
  expect([fallen().length, revival.tm('lb_reborn').text]).toEqual([5, '0/2']);
  await tap(revival.tm('btn_reborn'));
  // The third tap exceeds the limit of 2 and gives the tip, so two heroes stay chosen.
  for (const hero of fallen().slice(0, 3)) await tap(hero);
  expect(game.tips.slice(-2)).toEqual(['请先选择要复活的武将！', '已经最大复活次数，提升VIP可增加复活次数']);
  // Two chosen heroes at 50 diamonds each make 100, which is what the 1000 diamonds from `train`
  // lose below.
  expect(revival.tm('btn_reborn').text).toBe('100复活');
  await tap(revival.tm('btn_reborn'));
  expect([fallen().length, revival.tm('lb_reborn').text]).toEqual([3, '2/2']);
  expect(game.player.count(diamonds)).toBe(900);

  // The two revived heroes face the same enemies, who are still wounded.
  copies.gameCopyExpeditionReborn.unload();
  await screensSettled();
  await tapNode(1);
  await tap(stage().tm('btn_fight'));
  await tapNode(1);
  expect(lost.mock.calls.length).toBe(2);
  // Collects keepers with more life than after the first defeat; an empty list shows that none has
  // recovered.
  expect(keepers().filter((life, at) => life > lives[at])).toEqual([]);
});

it.each([
  [0, [true, false, false]],
  [1, [true, true, false]],
  [2, [true, true, true]],
])('after completing difficulty %i the player can choose %j', (passMaxDifficulty, open) => {
  // Chests 2 and 4 start as opened. Changing chest 1 adds it, chest 3 stays out with state 1, and
  // the unknown chest 9 is ignored.
  const box = [0, 2, 1, 2].map((state, at) => ({ boxId: at + 1, state }));
  const info = new ExpeditionInstanceInfoVO({ passMaxDifficulty, box } as CmdExpeditionInstanceInfo);
  expect([info.getIsOpenNormal(), info.getIsOpenHard(), info.getIsOpenHell()]).toEqual(open);
  info.changeBoxstate(1, 2);
  info.changeBoxstate(9, 2);
  expect(info.getBoxIds()).toEqual([1, 2, 4]);
});
