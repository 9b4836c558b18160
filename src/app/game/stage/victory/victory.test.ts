/*
 * Opens victory screens through the battle controller in a local game and checks rewards,
 * countdown, titles, experience bar and the step to the next stage. The tests share one game and
 * one model. Starting a campaign battle is replaced by a mock for all of them, so that its
 * recorded calls show which stages would have been started. Each test ends with its screen closed,
 * because the next one uses the same controller.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { Currency } from '#app/enum/goods';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { withDefaults } from '#sandbox/core/wire';
import { playOn, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { ModelStage } from '../model-stage';

let game: LocalGame;
let model: ModelStage;

/**
 * Stages are addressed by their position in the campaign, starting at 0, so the tests don't depend
 * on their ids.
 */
const stageAt = (index: number): number => model.getStageMainRefIdWithIndex(index)!;

/** Creates a won battle of the campaign with some experience as reward. */
function battleAt(
  stageRefId: number,
  more: Partial<BattleEnterParam> = {},
  playerId = game.player.id,
): BattleEnterParam {
  // The bar is animated only if the rewards include lord experience; the amount itself doesn't
  // affect where the bar ends.
  const reward = { tlCmdGoods: [{ id: 0, refId: Currency.lordExperience, number: 120 }] };
  const report = withDefaults('CmdBattleReportVO', { stageRefId, cmdBattleReward: { playerId, reward } });
  return { report, ...more };
}

async function openWin(battle: BattleEnterParam): Promise<Component> {
  DI.CtrlMgr.CtrlBattle.addBattlePoolWin(battle, enumBattleType.stage);
  await screensSettled();
  return DI.CtrlMgr.CtrlBattle.battleStageWin.ui!.com;
}

const isOpen = (): boolean => DI.CtrlMgr.CtrlBattle.battleStageWin.isLoad;

beforeAll(async () => {
  game = await LocalGame.enter();
  model = DI.ModelMgr.ModelStage;
  vi.spyOn(model, 'startChallenge').mockResolvedValue();
});

beforeEach(() => {
  // Clears the recorded calls but keeps the replacement, so each test counts from zero.
  vi.mocked(model.startChallenge).mockClear();
  model.isAutoBattleNext = false;
});

it("a victory shows the player's own rewards, and closes after five seconds", async () => {
  const com = await openWin(battleAt(stageAt(0)));
  expect(com.tm('list_reward', List).numItems).toBe(1);
  // 4800 ms stay just below the five seconds of the countdown; the 400 ms that follow go past
  // them.
  await playOn(4800);
  expect(isOpen()).toBe(true);
  await playOn(400);
  expect([isOpen(), vi.mocked(model.startChallenge).mock.calls]).toEqual([false, []]);

  // This reward belongs to player 5 instead of the local player, so the list has to stay empty.
  const others = await openWin(battleAt(stageAt(0), {}, 5));
  expect(others.tm('list_reward', List).numItems).toBe(0);
  await tap(others.tm('btn_confirm'));
  expect(isOpen()).toBe(false);
});

it('starts the next stage once, by a tap or automatically', async () => {
  const com = await openWin(battleAt(stageAt(2)));
  // Two taps at the same time must not start two battles.
  await Promise.all([tap(com.tm('btn_next')), tap(com.tm('btn_next'))]);
  await playOn(100);
  expect([isOpen(), vi.mocked(model.startChallenge).mock.calls]).toEqual([false, [[stageAt(3)]]]);

  // The calls aren't cleared within a test, so the second check expects the battle from the tap as
  // well as the automatic one.
  model.isAutoBattleNext = true;
  await openWin(battleAt(stageAt(3)));
  await playOn(5500);
  expect([isOpen(), vi.mocked(model.startChallenge).mock.calls]).toEqual([
    false,
    [[stageAt(3)], [stageAt(4)]],
  ]);
});

it('stops at the last stage', async () => {
  const mark = vi.spyOn(model, 'sendStageAutoMark');
  model.isAutoBattleNext = true;
  // The highest index is the size minus one. This stage has no successor, so auto battle must send
  // its mark as off once and start nothing.
  await openWin(battleAt(stageAt(model.getTmStageMain().size - 1)));
  await playOn(5500);
  expect([isOpen(), model.fightNext, model.isAutoBattleNext]).toEqual([false, false, false]);
  expect([mark.mock.calls, vi.mocked(model.startChallenge).mock.calls]).toEqual([[[false]], []]);
});

it('the end of a chapter has its own title', async () => {
  const titles: string[] = [];
  // Indexes 9 and 19 are the last stages of chapters 1 and 2, while 8 lies within chapter 1 and
  // keeps the usual title.
  for (const index of [8, 9, 19]) {
    const com = await openWin(battleAt(stageAt(index)));
    titles.push(com.tm('title').text);
    await tap(com.tm('btn_confirm'));
  }
  expect(titles).toEqual(['战斗胜利', '第一章平定', '第二章平定']);
});

it('fills the bar once for each gained level', async () => {
  // The player already has the level after the battle, as the screen reads the end of the
  // animation from him.
  game.change(({ role }) => Object.assign(role, { level: 7, levelExp: 50 }));
  const com = await openWin(battleAt(stageAt(0), { lv: 5, exp: 10 }));
  const levels = new Set<string>();
  // Three runs of the bar at 0.4 seconds take 1.2 seconds. 14 steps of 100 ms cover them and are
  // short enough to see each level.
  for (let frame = 0; frame < 14; frame++) {
    levels.add(com.tm('text_level').text);
    await screensSettled(100);
  }
  expect([...levels]).toEqual(['5级', '6级', '7级']);
  expect(com.tm('text_exp').text).toMatch(/^50\//);
  await tap(com.tm('btn_confirm'));
});

it('continues in the grassland even if the server answers late', async () => {
  const start = vi.spyOn(model, 'startChallengeGrassLand').mockResolvedValue();
  // Receives the function that resolves the request, so the test decides when the server answers.
  let answer = (): void => {};
  vi.spyOn(model, 'requestGrasslandInfo').mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  const { battleGrasslandWin } = DI.CtrlMgr.CtrlBattle;
  DI.CtrlMgr.CtrlBattle.addBattlePoolWin(battleAt(57_000_001), enumBattleType.Grassland);
  await screensSettled();
  await tap(battleGrasslandWin.ui!.com.tm('btn_next'));
  // Six seconds exceed the countdown, yet the screen has to stay open without starting a battle
  // until the answer is there.
  await playOn(6000);
  expect([battleGrasslandWin.isLoad, start.mock.calls.length]).toEqual([true, 0]);
  answer();
  await screensSettled();
  expect([battleGrasslandWin.isLoad, start.mock.calls.length]).toEqual([false, 1]);
});
