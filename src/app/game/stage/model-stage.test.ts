/*
 * Checks what the stage model derives from progress records that the test changes in a local game.
 * Both tests share the model, the game and the event counter, and each resets the counter before
 * the step it measures.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import { LocalGame } from '#test/net/local-game';
import { ModelStage } from './model-stage';

const model = ModelStage.instance;
let game: LocalGame;
let updates = 0;

beforeAll(async () => {
  game = await LocalGame.enter();
  DI.DIEvent.addEvent(DIEventType.STAGE_INFO_UPDATE, {}, () => updates++);
});

it("knows the order of the stages from the start, and follows the server's progress", () => {
  const first = model.getStageMainRefIdWithIndex(0)!;
  const second = model.getTmStageMain().get(first)!.nextStage;
  expect(model.getBattleStageId()).toBe(first);
  expect(model.getStageById(), 'no stage is won').toBe(0);

  updates = 0;
  game.change(({ records }) => {
    const progress = records.CmdMainStageVO.get();
    progress.currentStageId = first;
    progress.battleStageId = second;
    progress.startTimestamp = 1_700_000_000;
  });
  // Three fields change together, yet listeners are told only once.
  expect(updates).toBe(1);
  expect(model.getBattleStageId()).toBe(second);
  // Positions count from 1. Without an argument, the model uses the last stage won, here `first`.
  expect([model.getStageById(), model.getStageById(second)]).toEqual([1, 2]);
  // The record holds seconds, the model returns milliseconds.
  expect(model.getStartTimestamp()).toBe(1_700_000_000_000);
});

it('reads whether battles continue automatically, and the maximum of intelligence', async () => {
  updates = 0;
  expect(await model.requestCmdMainInfo()).toBeTruthy();
  expect([model.isAutoBattleNext, updates]).toEqual([false, 1]);
  expect(model.getInformationPointsMax()).toBeGreaterThan(0);
  expect(model.getInformationPointsRefId()).toBe(Currency.intelligence);
});
