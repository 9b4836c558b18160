/*
 * Runs `Modelbattle` against a local game to check how it takes up unfinished battles, reports
 * their end and replays old reports. The tests share one logged-in `game` and the single model
 * instance. `DI.Net.send` is a mock that still answers, so they can read the requests through
 * `sent` and see the battles entered in `game.battles`.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { RequestStartBattle } from '#app/generated/requests';
import { withDefaults } from '#sandbox/core/wire';
import { LocalGame } from '#test/net/local-game';
import { Modelbattle } from './model-battle';

const model = Modelbattle.instance;
const testStage = 802_510;
let game: LocalGame;

/** Requests that were sent to the server. */
const sent = () => vi.mocked(DI.Net.send).mock.calls.map(([request]) => request.cmdReqMsg);
const firstStage = () => DI.Ref.RefMgrstageRef_1.getRefAll()[0].stageRefId;

beforeAll(async () => {
  game = await LocalGame.enter();
});

beforeEach(() => {
  // Forgets only the recorded calls. The mock keeps answering, which the tests below need.
  vi.mocked(DI.Net.send).mockClear();
});

it('resumes running campaign battles in the background after the login, and ends all others', () => {
  // One report for each path of `takeUp`: a stage whose mode can resume, an id without a stage
  // row, which is skipped, and a stage whose battle can only be ended.
  const reports = [firstStage(), 404, testStage].map(stageRefId =>
    withDefaults('CmdBattleReportVO', { stageRefId, battleId: `${stageRefId}`, winPlayerId: game.player.id }),
  );
  vi.spyOn(DI.CacheMgr, 'getTlCmdBattleReportVO').mockReturnValue(reports);
  model.cmdGetBattleReqMsg();
  expect(game.battles).toEqual([{ report: reports[0], autoHide: true }]);
  // No await is needed, because the request goes out before the first pause of
  // `cmdBattleEndReqMsg`.
  expect(sent()).toEqual([{ stageRefId: testStage, battleId: `${testStage}` }]);
});

it('reports the end of battles with a stage or an id, and raises an event once the server accepts it', async () => {
  const told = vi.fn();
  DI.DIEvent.addEvent(DIEventType.REPORT_END_RETURN, undefined, told);
  // Stage 0 without a battle id returns before anything is sent, so this call is missing from
  // `sent` below.
  expect(await model.cmdBattleEndReqMsg(0, true)).toBeUndefined();
  // Plays a refusal for the next request only. The request still counts as sent, but no event
  // follows.
  vi.mocked(DI.Net.send).mockResolvedValueOnce(undefined);
  expect(await model.cmdBattleEndReqMsg(1, true)).toBeUndefined();
  expect(told).not.toHaveBeenCalled();
  expect(await model.cmdBattleEndReqMsg(0, false, undefined, 'b')).toEqual({ battleId: 'b' });
  expect(sent()).toEqual([{ stageRefId: 1 }, { stageRefId: 0, battleId: 'b' }]);
  expect(told.mock.calls).toEqual([[{ stageRefId: 0, isVictory: false }]]);
});

it('replays a past battle if the server still has its report', async () => {
  const battle = await DI.Net.send(new RequestStartBattle({ stageRefId: firstStage() }));
  const { battleId } = battle!.report!;
  expect(await model.cmdGetBattleReportReqMsg(battleId, enumBattleType.mine_Atk)).toBe(true);
  expect(game.battles).toMatchObject([
    { report: { battleId }, fightType: enumBattleType.mine_Atk, justWatch: true },
  ]);
  // An unknown id takes the error branch before `enterBattle`, so the list of battles stays at
  // one.
  expect(await model.cmdGetBattleReportReqMsg('lost', enumBattleType.mine_Atk)).toBe(false);
  expect(game.battles).toHaveLength(1);
});
