/*
 * Tests how battles start and how automatic battles unlock, on the shared `ModelStage` against a
 * local game. The battle manager's check for a running battle is replaced by the variable
 * `isRunning`, which is reset before each test. The model itself is not recreated, so tests set
 * the fields that they depend on.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { LocalGame } from '#test/net/local-game';
import { ModelStage } from '../model-stage';

const model = ModelStage.instance;
const { ZHENGZHAN } = eCARD_FUNCTION_TYPE;
let game: LocalGame;
let isRunning = false;

beforeAll(async () => {
  game = await LocalGame.enter();
  const { CtrlBattle } = DI.CtrlMgr;
  // The function reads `isRunning` at each call, so a test can change the variable after this
  // setup.
  vi.spyOn(CtrlBattle.battleMgr, 'checkIsCombat').mockImplementation(() => isRunning);
});

beforeEach(() => {
  isRunning = false;
});

describe('a challenge', () => {
  it('runs in the background while the player looks at something else', async () => {
    const stage = model.getBattleStageId()!;
    const { level, levelExp } = game.player.role;
    model.ishowBattle = false;
    await model.startChallenge(stage);
    // `show` turns `ishowBattle` on again, so `autoHide` changes from true to false between the
    // two calls.
    await model.startChallenge(stage, true);
    expect(game.battles.map(({ autoHide, lv, exp }) => [autoHide, lv, exp])).toEqual([
      [true, level, levelExp],
      [false, level, levelExp],
    ]);
    expect(game.battles[0].report.stageRefId).toBe(stage);
  });

  it('does not start if the server refuses, or while a battle of the grassland is running', async () => {
    await model.startChallenge(model.getStageMainRefIdWithIndex(5)!);
    // The battle counts as running from here on, so the grassland call returns before it sends a
    // request.
    isRunning = true;
    await model.startChallengeGrassLand(model.getBattleStageId()!);
    expect(game.battles).toEqual([]);
  });
});

describe('automatic battles', () => {
  const box = { selected: true };
  const needed = 5;

  beforeEach(() => {
    // The model subtracts 10_010_100 from this value, which leaves 5 stages to win.
    const value = { [ZHENGZHAN]: 10_010_100 + needed };
    vi.spyOn(DI.Ref.RefMgrconstantConfigRef, 'getRef').mockReturnValue({ key: 'autoBattle', value });
    box.selected = true;
  });

  // Indexes count from 0: at index 4 the player has won four stages and the checkbox is cleared,
  // at index 5 the feature opens and the tap toggles the checkbox from true to false. Index -1
  // stands for an unknown stage, where the checkbox keeps its value.
  it.each([
    { index: needed - 1, showTip: true, isOpen: false, selected: false, tips: ['通关征战5关后开启!'] },
    { index: needed - 1, showTip: false, isOpen: false, selected: false, tips: [] },
    { index: needed, showTip: true, isOpen: true, selected: false, tips: [] },
    { index: -1, showTip: true, isOpen: false, selected: true, tips: [] },
  ])('are unlocked by a certain stage: %o', ({ index, showTip, isOpen, selected, tips }) => {
    const tip = vi
      .spyOn(DI, 'showTip')
      .mockClear()
      .mockImplementation(() => {});
    model.battleStageId = model.getStageMainRefIdWithIndex(index) ?? -1;
    expect(model.checkAutoBattleNext(box, ZHENGZHAN, showTip).isOpen).toBe(isOpen);
    expect([box.selected, tip.mock.calls.flat()]).toEqual([selected, tips]);
  });

  it('are switched on when the server confirms', async () => {
    await model.sendStageAutoMark(true);
    expect(model.isAutoBattleNext).toBe(true);
    await model.sendStageAutoMark(false);
    expect(model.isAutoBattleNext).toBe(false);
  });
});

// With 13 rows, stage 13 follows the twelfth win. With 12 rows there is no stage 13, so the player
// stays at 12.
it.each([
  { passed: 0, rows: 13, expected: [0, 1, 57_000_001] },
  { passed: 57_000_012, rows: 13, expected: [12, 13, 57_000_013] },
  { passed: 57_000_012, rows: 12, expected: [12, 12, 57_000_012] },
])('goes through the grassland, and stays at its last stage: %o', async ({ passed, rows, expected }) => {
  const answer = { cmdBattleHorsePlayerSteppe: { steppeMaxPassStageRefId: passed } };
  vi.spyOn(DI.Net, 'send').mockResolvedValueOnce(answer as never);
  // Rows exist for ids up to 57_000_000 plus `rows`; a higher id finds nothing, which marks the
  // end of the grassland.
  vi.spyOn(DI.Ref.RefMgrstageRef_57, 'getRef').mockImplementation(
    (_field, id) => (Number(id) <= 57_000_000 + rows ? {} : undefined) as never,
  );
  await model.requestGrasslandInfo();
  expect([
    model.getGrasslandTotalPassStage(),
    model.getGrasslandLastStage(),
    model.getGrasslandNextStageRefId(),
  ]).toEqual(expected);
});
