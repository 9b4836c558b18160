/*
 * Drives one battle scene through loading, events and unloading, and checks the state it shares
 * with the rest of the game: ishowBattle of the stage model and the shown type in battleMgr.
 * Closing and reporting a battle are replaced by spies, which are set up before each test and
 * removed after it.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { sampleReport } from '#test/battle/sample-reports';
import { prepareBattles } from '#test/battle/watched-battle';
import { screensSettled } from '#test/headless/screens';
import type { BattleEnterParam } from '../battle-enter-param';
import { SceneBattleNew } from './scene-battle-new';

const { stage, tower, bossServer_1, bossServer_2 } = enumBattleType;
const scene = new SceneBattleNew();

const battleOf = (fightType: enumBattleType): BattleEnterParam => ({ report: sampleReport(), fightType });

async function open(battle: BattleEnterParam): Promise<void> {
  scene.load(battle);
  await screensSettled();
}

async function raise(event: DIEventType, about?: unknown): Promise<void> {
  DI.DIEvent.dispatchEvent(event, about);
  await screensSettled();
}

beforeAll(prepareBattles);

beforeEach(() => {
  const { CtrlBattle } = DI.CtrlMgr;
  // Unloads this scene directly, because the tests load it themselves instead of going through
  // CtrlBattle.
  vi.spyOn(CtrlBattle, 'closeBattle').mockImplementation(() => scene.unload());
  // Resolves without a request, so that the tests can count the reports.
  vi.spyOn(CtrlBattle.battleMgr, 'reqBattleEnd').mockResolvedValue();
});

// Unloads while the spies are still in place, and restores them last. The scene is shared, so one
// left open would carry over into the next test.
afterEach(async () => {
  if (scene.isLoad) scene.unload();
  await screensSettled();
  vi.restoreAllMocks();
});

it('shows battles of a type until the player opens another feature', async () => {
  const { ModelStage } = DI.ModelMgr;
  const { battleMgr } = DI.CtrlMgr.CtrlBattle;
  await open(battleOf(stage));
  expect([ModelStage.ishowBattle, battleMgr.curShowBattleType]).toEqual([true, stage]);
  await raise(DIEventType.OPEN_FIRST_LAYER);
  expect([ModelStage.ishowBattle, battleMgr.curShowBattleType, scene.isLoad]).toEqual([
    false,
    undefined,
    false,
  ]);
});

// Columns: description, type on the screen, type that ended, expected reports. Types must match,
// except that bossServer_1 and bossServer_2 count as the same battle.
it.each([
  ['the battle on the screen', stage, stage, 1],
  ['an unseen one', stage, tower, 0],
  ['another battle against the boss of all servers', bossServer_1, bossServer_2, 1],
])('the end of %s is reported %i time(s)', async (_name, shown, ended, times) => {
  await open(battleOf(shown));
  await raise(DIEventType.PLAYER_END, ended);
  expect(DI.CtrlMgr.CtrlBattle.battleMgr.reqBattleEnd).toHaveBeenCalledTimes(times);
});

it('a new battle replaces the one on the screen', async () => {
  await open(battleOf(stage));
  // Loads the tower battle without unloading the stage battle first, so the scene itself has to
  // clear the stage's ishowBattle.
  await open(battleOf(tower));
  expect(DI.CtrlMgr.CtrlBattle.battleMgr.curShowBattleType).toBe(tower);
  expect(DI.ModelMgr.ModelStage.ishowBattle, 'the next one would take it back').toBe(false);
  await raise(DIEventType.PLAYER_END, tower);
  // Exactly one report shows that the replaced battle no longer reacts to the event.
  expect(DI.CtrlMgr.CtrlBattle.battleMgr.reqBattleEnd).toHaveBeenCalledOnce();
});

it('a battle that runs in the background closes the screen', async () => {
  await open({ ...battleOf(tower), autoHide: true });
  expect(scene.isLoad).toBe(false);
});
