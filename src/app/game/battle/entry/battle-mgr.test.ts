/*
 * Checks when `BattleMgr` ends battles, what it reports to the server and which result it opens.
 * One local game serves the whole run, while the manager is initialised before and destroyed after
 * each test. Spies replace the result queues, the closing of the screen and the end request, and
 * write to `events`, so one array shows what happened and in which order. Tests add battles,
 * advance the clock and compare that array.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { Currency } from '#app/enum/goods';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { withDefaults } from '#sandbox/core/wire';
import { clock } from '#test/headless/clock';
import { LocalGame } from '#test/net/local-game';
import type { BattleEnterParam } from '../battle-enter-param';
import { BattleMgr } from './battle-mgr';

const { stage, dg, expedition, platform, guildWar, yilingzhizhan } = enumBattleType;
/** Server time at the start of a test, in milliseconds. */
let start = 0;
let game: LocalGame;
/** Shown results and sent requests, in order. */
let events: string[] = [];

/** A running battle that the player will win. */
function battle(fightType: enumBattleType, more: Partial<CmdBattleReportVO> = {}): BattleEnterParam {
  // The id is the name of the type, for example `stage`, which makes the entries in `events`
  // readable. `more` is spread last, so a test can override the winner, the id or the end time.
  const report = withDefaults('CmdBattleReportVO', {
    fightType,
    battleId: `${enumBattleType[fightType]}`,
    winPlayerId: game.player.id,
    battleEndTime: start + 5000,
    ...more,
  });
  return { report, autoHide: true };
}

/** Advances the clock in steps of a second. */
const pass = (seconds: number): Promise<void> => clock.pass(seconds * 1000, 1000);

const manager = () => BattleMgr.instance;
/**
 * The reset drops the answers and recorded calls of earlier use, including the logging from
 * `beforeEach`. Tests that call this again therefore see no `ended …` entries.
 */
const endRequest = () => vi.spyOn(DI.ModelMgr.Modelbattle, 'cmdBattleEndReqMsg').mockReset();
/**
 * Counts the attempts to open a battle without loading the screen.
 */
const entered = () =>
  vi
    .spyOn(DI.CtrlMgr.CtrlBattle, 'enterBattle')
    .mockReset()
    .mockImplementation(() => {});

beforeAll(async () => {
  game = await LocalGame.enter();
});

beforeEach(() => {
  // The clock runs on from test to test, so end times have to be relative to its current value.
  start = clock.now;
  events = [];
  const { CtrlBattle } = DI.CtrlMgr;
  const note =
    (name: string) =>
    ({ report }: BattleEnterParam): void => {
      events.push(`${name} ${report.battleId}`);
    };
  vi.spyOn(CtrlBattle, 'addBattleWin').mockImplementation(note('won'));
  // Both victory queues leave the same entry: the tests don't tell them apart.
  vi.spyOn(CtrlBattle, 'addBattlePoolWin').mockImplementation(note('won'));
  vi.spyOn(CtrlBattle, 'addBattleFail').mockImplementation(note('lost'));
  vi.spyOn(CtrlBattle, 'closeBattle').mockImplementation(() => events.push('closed'));
  // An answer means that the server has accepted the end. A test that resolves to `undefined`
  // instead plays a refusal.
  endRequest().mockImplementation(async (_stage, _isVictory, _onEnd, battleId = '') => {
    events.push(`ended ${battleId}`);
    return { battleId };
  });
  manager().init();
});

afterEach(() => manager().destroy());

describe('a battle in the background', () => {
  it('ends at its end time, and reports to the server before it shows the result', async () => {
    // Only observes: the real method still runs.
    const check = vi.spyOn(manager(), 'checkEnd');
    // Same type as the next battle, which takes its place. That's why this id never appears in
    // `events`.
    manager().addReport(battle(stage, { battleId: 'replaced' }));
    manager().addReport(battle(stage));
    manager().addReport(battle(expedition, { winPlayerId: 0, battleEndTime: start + 1500 }));
    // The expedition ended after 1.5 seconds. The stage battle's end time is only just reached
    // after 5, and its result is expected within the next two seconds.
    await pass(5);
    expect(events).toEqual(['ended expedition', 'lost expedition']);
    await pass(2);
    expect(events.slice(2)).toEqual(['ended stage', 'won stage']);
    expect(manager().getCombatByType(stage)).toBeUndefined();
    // Forgets the calls so far but keeps the spy, so that only checks after the last battle count.
    check.mockClear();
    await pass(2);
    expect(check, 'nobody looks after battles that are over').not.toHaveBeenCalled();
  });

  it('shows one result, even if the server answers late', async () => {
    let answer = (_value: { battleId: string }): void => {};
    const request = endRequest().mockReturnValue(new Promise(resolve => (answer = resolve)));
    manager().addReport(battle(stage));
    // The battle is over after 5 seconds, so several seconds pass while the request is unanswered.
    // They must not lead to a second request.
    await pass(9);
    answer({ battleId: 'stage' });
    await pass(2);
    expect([request.mock.calls.length, events]).toEqual([1, ['won stage']]);
  });

  it('keeps running until the server accepts its end', async () => {
    const request = endRequest().mockResolvedValueOnce(undefined).mockResolvedValueOnce(undefined);
    manager().addReport(battle(stage));
    await pass(7);
    // Two refused requests by second 7 leave no result. The third one, within the next second, is
    // accepted.
    expect([request.mock.calls.length, events]).toEqual([2, []]);
    await pass(1);
    expect(events).toEqual(['won stage']);
  });

  it('is removed at once if it is only a replay', async () => {
    manager().addReport({ ...battle(platform), justWatch: true });
    // Long before its end time, which is 5 seconds after the start.
    await pass(1);
    expect([events, manager().getCombatByType(platform)]).toEqual([[], undefined]);
  });
});

describe('a battle on the screen', () => {
  it("isn't ended by the manager, not even while it is loading", async () => {
    const watched = { ...battle(platform), justWatch: true };
    // `opened` is already set while the screen loads, when `curShowBattleType` isn't set yet. The
    // test goes through both phases one after the other.
    const opened = vi.spyOn(DI.CtrlMgr.CtrlBattle, 'opened', 'get').mockReturnValue(watched);
    manager().addReport(watched);
    await pass(2);
    opened.mockReturnValue(undefined);
    manager().curShowBattleType = platform;
    await pass(8);
    expect(manager().getCombatByType(platform)).toBe(watched);
    // The screen itself ends the battle here. As it's a replay of an arena battle, the screen
    // closes without a request or a result.
    await manager().reqBattleEnd(watched);
    expect([events, manager().getCombatByType(platform)]).toEqual([['closed'], undefined]);
  });

  it("doesn't replace the player's own battle if it is a replay", async () => {
    const past = { ...battle(stage, { battleId: 'past' }), justWatch: true };
    manager().addReport(battle(stage));
    manager().addReport(past);
    manager().curShowBattleType = stage;
    await manager().reqBattleEnd(past);
    // The player has left the replay. From now on the manager looks after the own battle of that
    // type again, and ends it as usual.
    manager().curShowBattleType = undefined;
    await pass(7);
    expect(events).toEqual(['ended past', 'closed', 'ended stage', 'won stage']);
  });

  it('stands for all three types of the server boss', async () => {
    const [first, , third] = [75, 76, 77].map(type => battle(type));
    manager().addReport(third);
    // The running battle has type 77, but the one on the screen has type 75. It must still count
    // as shown, and ending the first must remove the third.
    manager().curShowBattleType = 75;
    await pass(8);
    expect(events).toEqual([]);
    await manager().reqBattleEnd(first);
    expect([events, manager().getCombatByType(77)]).toEqual([['won bossServer_1', 'closed'], undefined]);
  });
});

it('A chain that was left continues as a whole, and its first battle decides the result.', async () => {
  const enter = entered();
  // The player wins the first battle and loses the other two, so a result taken from a later one
  // would show up as a defeat.
  const chain = [game.player.id, 0, 0].map(winPlayerId => battle(guildWar, { winPlayerId }).report);
  const [report, ...extraReport] = chain;
  manager().addReport({ report, extraReport });
  // The replay removes reports from this array.
  extraReport.length = 0;
  // The end time of the reports has passed, yet there is no result: the manager enters the chain
  // again, with its full list of reports although the caller's array is empty.
  await pass(9);
  expect([events, manager().checkIsCombatByType(guildWar)]).toEqual([[], true]);
  const [again] = enter.mock.lastCall!;
  expect(again).toMatchObject({ chain, isMidEnter: true });
  await manager().reqBattleEnd(again);
  expect(events).toEqual(['won guildWar']);
});

describe('returning to a battle', () => {
  it("reopens only a running battle of the same type that isn't on the screen", () => {
    const enter = entered();
    const stageRefId = DI.Ref.RefMgrstageRef_1.getRefAll()[0].stageRefId;
    // Nothing is running yet, so even the id of an existing stage gives false.
    expect([undefined, 5, stageRefId].map(id => manager().checkIsCombat(id, true))).toEqual([
      false,
      false,
      false,
    ]);
    manager().addReport(battle(stage));
    // Without the second argument the method only answers and doesn't open the battle.
    expect([manager().checkIsCombat(stageRefId), enter.mock.calls.length]).toEqual([true, 0]);
    manager().curShowBattleType = stage;
    expect([manager().checkIsCombat(stageRefId, true), enter.mock.calls.length]).toEqual([true, 0]);
    manager().curShowBattleType = dg;
    expect([manager().checkIsCombat(stageRefId, true), enter.mock.calls.length]).toEqual([true, 1]);
  });

  it('of the arena can be blocked once by the guide', () => {
    const enter = entered();
    manager().addReport(battle(platform));
    DI.ModelMgr.Modelbattle.noBackToCombat = true;
    // The first call uses up the block, and the second one opens the battle.
    expect([1, 2].map(() => manager().checkIsCombatPvp())).toEqual([false, true]);
    expect(enter).toHaveBeenCalledOnce();
  });
});

// Only the first row holds the result back. Each of the others changes one value, so both the
// section's id and its running state matter.
it.each([
  [{ refId: 1, isRunning: true }, []],
  [{ refId: 1, isRunning: false }, ['won stage']],
  [{ refId: 1000, isRunning: true }, ['won stage']],
])(
  'while the guide leads the player on, results do not get in its way: %o',
  async ({ refId, isRunning }, expected) => {
    const { CtrlGuide } = DI.CtrlMgr;
    const section = { getIsRunning: () => isRunning, getRefId: () => refId };
    Reflect.set(DI.CtrlMgr, 'CtrlGuide', { getRunningGuideSectionMgr: () => section });
    manager().checkWinOrLose(battle(stage));
    // Restored before the check, so that a failed expectation doesn't leave the fake guide to the
    // following tests.
    Reflect.set(DI.CtrlMgr, 'CtrlGuide', CtrlGuide);
    expect(events).toEqual(expected);
  },
);

describe('results by type of battle', () => {
  const lost = { winPlayerId: 0 };

  // An empty second column means a victory. The battles go straight to `checkWinOrLose`, without
  // being added to the manager or waiting for the clock.
  it.each([
    [enumBattleType.dg, {}, ['won dg']],
    [guildWar, {}, ['won guildWar']],
    [guildWar, lost, ['lost guildWar']],
    // Counts as a victory, even if the boss survives.
    [enumBattleType.guildBoss, lost, ['won guildBoss']],
    [enumBattleType.xuZhou, {}, []],
    [enumBattleType.xuZhou, lost, ['lost xuZhou']],
    [enumBattleType.endlessTrail, {}, []],
    [enumBattleType.watch, lost, []],
  ])('%i %o', (type, more, expected) => {
    manager().checkWinOrLose(battle(type, more));
    expect(events).toEqual(expected);
  });

  it('shows only the reward for types without a result screen', () => {
    const tlCmdGoods = [{ id: 0, refId: Currency.gold, number: 5 }];
    const cmdBattleReward = { playerId: game.player.id, reward: { tlCmdGoods } };
    manager().checkWinOrLose(battle(enumBattleType.silkAtk, { cmdBattleReward }));
    expect([game.rewards, events]).toEqual([[tlCmdGoods], []]);
  });

  it('notifies the war at Yiling of a defeat before the result opens', () => {
    // The listener writes to the same array as the spies, which is what makes the order visible.
    DI.DIEvent.addEvent(DIEventType.YILING_BATTLE_FINISH, events, () => events.push('told'));
    manager().checkWinOrLose(battle(yilingzhizhan, lost));
    expect(events).toEqual(['told', 'lost yilingzhizhan']);
  });
});
