/*
 * Plays battles through a test client and checks the reports, rewards and records they leave; the
 * balance test also calls `fight` directly. A stage battle takes two requests: the first returns a
 * finished report, the second applies its result, so progress and rewards are checked after the
 * second. The later tests cover relief heroes, a kind of battle that needs no second request,
 * replays from the archive and the developers' command. Many expected values come from the stage
 * tables instead of being written out here.
 */
import { describe, expect, it, vi } from 'vitest';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import { rulesOf } from '#sandbox/core/rules-of';
import { findRow, rows } from '#sandbox/core/tables';
import { enterAsNewRole, TestClient } from '#sandbox/core/test-client';
import { decode } from '#sandbox/core/wire';
import { armyOf, defendingArmy, stageArmy } from './armies';
import { fight } from './battle';
import type { BattleKinds } from './battle-kinds';
import { damageOf, extension } from './challenge';

const { liaoHua, yueJin, zhugeLiang, huangYueying, ganNing } = HeroId;

/**
 * Tests pick stages by their position in the table, so `stages[3]` is the fourth one.
 */
const stages = rows('stageRef_1').rows;

/** Fights the next stage and reports the end of the replay. */
function playStage(client: TestClient) {
  const { player } = client;
  // Read anew on each call, so a victory leads to the next stage and a defeat repeats the same
  // one.
  const stageRefId = player.records.CmdMainStageVO.get().battleStageId;
  const { report } = client.ask('CmdStartBattleReqMsg', { stageRefId });
  // Without a battle id, the running battle is found by its stage.
  client.ask('CmdBattleEndReqMsg', { stageRefId });
  return { report: report!, isWon: report!.winPlayerId === player.id };
}

describe('the campaign', () => {
  it('the initial heroes win the first four stages, but not the next twenty', () => {
    const client = enterAsNewRole();
    const progress = () => client.player.records.CmdMainStageVO.get();
    const diamonds = client.player.role.diamond;
    for (let stage = 0; stage < 4; stage++) expect(playStage(client).isWon).toBe(true);
    expect(progress()).toMatchObject({
      currentStageId: stages[3].stageRefId,
      battleStageId: stages[4].stageRefId,
    });
    // 4 victories at 20 diamonds each add 80.
    expect(client.player.role.diamond).toBe(diamonds + 4 * 20);

    // These are twenty attempts, not twenty different stages: after a defeat, the following calls
    // retry the same stage. Only the last attempt has to be lost.
    const later = Array.from({ length: 20 }, () => playStage(client));
    expect(later.at(-1)!.isWon).toBe(false);
  });

  it('requires growing heroes, and only player levels that its rewards reach', () => {
    const team = [liaoHua, yueJin, zhugeLiang, huangYueying, ganNing];
    // `stage` counts from 1. At level 50 and stage 35, the heroes have 5 + 2 = 7 stars and caste
    // 2. The team must win at least five of nine fights, with seeds 0 to 8, so that one lucky
    // fight doesn't decide.
    const isWonAt = (level: number, stage: number): boolean => {
      const left = armyOf(team, {
        playerId: 1,
        level,
        star: 5 + Math.floor(stage / 12),
        caste: Math.floor(level / 20),
      });
      const right = stageArmy(stages[stage - 1]);
      const won = Array.from(
        { length: 9 },
        (_, seed) => fight({ left, right, seed, fightType: enumBattleType.stage }).winPlayerId,
      );
      return won.filter(Boolean).length > 4;
    };
    let level = 1;
    // `level` carries over between stages: each search goes on from the level that beat the
    // previous one, so the results can't decrease.
    const needed = [15, 35, 55, 75, 95, 115].map(stage => {
      while (!isWonAt(level, stage)) level += 3;
      return level;
    });
    // Pairs each level with the one before it: 10 and 22 give a step of 12. Levels grow by 3, so
    // the two limits allow steps from 6 to 63.
    const steps = needed.slice(1).map((level, index) => level - needed[index]);
    expect(Math.min(...steps)).toBeGreaterThan(3);
    expect(Math.max(...steps)).toBeLessThan(65);

    const client = enterAsNewRole();
    for (const { playerLevel, firstReward } of stages) {
      // Checked before this stage's own reward is gained, so the rewards of the earlier stages
      // must suffice.
      expect(client.player.role.level).toBeGreaterThanOrEqual(playerLevel!);
      client.player.gain(firstReward!);
    }
  });

  it('a victory counts once, when the client reports the end of the replay', () => {
    const client = enterAsNewRole();
    const { records, role } = client.player;
    const [{ stageRefId }] = stages;
    const { report } = client.ask('CmdStartBattleReqMsg', { stageRefId });
    expect(report).toMatchObject({
      stageRefId,
      fightType: enumBattleType.stage,
      winPlayerId: client.player.id,
    });
    // The report already names the reward, although the player only receives it at the end of the
    // replay.
    expect(report!.cmdBattleReward!.reward!.tlCmdGoods).toMatchObject(stages[0].firstReward!);
    expect(records.CmdBattleReportVO.all()).toEqual([report]);
    expect(records.CmdMainStageVO.get().currentStageId).toBe(0);

    // Copies the numbers, because `role` itself changes when the reward is applied.
    const { level, levelExp } = role;
    client.ask('CmdBattleEndReqMsg', { stageRefId, battleId: report!.battleId });
    expect(records.CmdBattleReportVO.size).toBe(0);
    expect([role.level, role.levelExp]).not.toEqual([level, levelExp]);
    const { diamond } = role;
    // The first request removed the running battle, so this one finds nothing and must not pay
    // again.
    client.ask('CmdBattleEndReqMsg', { stageRefId, battleId: report!.battleId });
    expect(role.diamond).toBe(diamond);
    expect(records.CmdMainStageVO.get().currentStageId).toBe(stageRefId);
  });

  it("reporting the end of a lost battle doesn't win the stage", () => {
    const client = enterAsNewRole();
    const { records, role } = client.player;
    // High enough that the stage isn't refused for the player's level, while the initial heroes
    // stay too weak to win.
    role.level = 100;
    const { stageRefId } = stages[60];
    // Skips ahead to the 61st stage, which would otherwise be refused as out of order.
    records.CmdMainStageVO.get().battleStageId = stageRefId;
    const { diamond } = role;
    expect(playStage(client).report.cmdBattleReward).toBeNull();
    expect(records.CmdMainStageVO.get()).toMatchObject({ currentStageId: 0, battleStageId: stageRefId });
    expect(role.diamond).toBe(diamond);
  });

  it("refuses stages that are out of order, above the player's level or completed", () => {
    const client = enterAsNewRole();
    const progress = () => client.player.records.CmdMainStageVO.get();
    // Returns a function, since `toThrow` has to make the call itself to catch the refusal.
    const start = (stageRefId: number) => () => client.ask('CmdStartBattleReqMsg', { stageRefId });
    expect(start(stages[1].stageRefId)).toThrow('关卡未开启');
    expect(start(7)).toThrow('关卡不存在');
    // This stage exists in a table, unlike 7, but the standard rules have no kind of battle for
    // it.
    expect(start(802510)).toThrow('暂未开放');
    // Makes the tenth stage the next one, so that the player's level is the only reason left to
    // refuse it.
    progress().battleStageId = stages[9].stageRefId;
    expect(start(stages[9].stageRefId)).toThrow('主公达到6级可挑战');
    // The same request now fails with another message, so completion is checked before the level.
    progress().passTime = 1;
    expect(start(stages[9].stageRefId)).toThrow('已通关所有主线关卡');
  });
});

it.each([
  ['joins the battle later where a place is free', 4, { location: 5, round: 2 }],
  ['stays off the field when it is full', 5, { location: 0, maxHp: 0 }],
])('a relief hero %s', (_, count, expected) => {
  const client = enterAsNewRole();
  const { id, records } = client.player;
  const team = records.CmdFormationVO.get(FormationType.main);
  // Takes the sixth hero the new player owns.
  const monsterUniqueId = records.CmdMonsterVO.all()[5].monsterUniqueId;
  const relief = { battle: true, camp: 3, monster: { monsterUniqueId, location: 0, playerId: id } };
  records.CmdFormationVO.put({
    teamRefId: FormationType.main,
    monsters: team.monsters.slice(0, count),
    relief,
    magicCubeRefId: 1100001,
  });
  // A long battle, since the first stage would be won before round 2.
  const { report } = client.ask('CmdBattleTestReqMsg', { cmd: 'battle 802510' });
  // Fighters are listed in the order of the army's heroes, with the relief hero last, even if it
  // found no place.
  const { monsterInfo, magicCube, playerInfo } = report.leftBattleInfo;
  expect(monsterInfo.at(-1)).toMatchObject({ monsterUniqueId, ...expected });
  expect(magicCube!.magicCubeId).toBe(1100001);
  expect(playerInfo.reliefCamp).toBe(3);
});

it('a kind of battle can have players as enemies, end immediately and add data to the result', async () => {
  const ended = vi.fn();
  // Replaces all standard kinds with a single one, which also makes stage 802510 playable.
  const battles: BattleKinds = {
    [enumBattleType.test]: {
      team: FormationType.main,
      enemies: ({ world }, _stage, { targetPlayerId }) =>
        defendingArmy(world.findPlayer(targetPlayerId)!, FormationType.Ladder),
      extend: report => extension('CmdBattleExtendGuildBoss', { totalDamage: damageOf(report) }),
      endsAtOnce: true,
      ended,
    },
  };
  const client = enterAsNewRole({ rules: { ...(await rulesOf()), battles } });
  // Joins the same world as the first client, so that `findPlayer` can find this player as the
  // target.
  const { player: target } = new TestClient(client.world).enterAsNewRole('孟德', {
    accountId: 2,
    serverId: 2,
  });
  const { report } = client.ask('CmdStartBattleReqMsg', { stageRefId: 802510, targetPlayerId: target.id });
  const { rightBattleInfo, statistics, cmdGameExtend } = report!;
  expect(rightBattleInfo.playerInfo).toMatchObject({
    playerId: target.id,
    name: '孟德',
    serverName: '赤壁鏖兵',
  });
  const { totalDamage } = decode('CmdBattleExtendGuildBoss', cmdGameExtend!.message);
  // Damage dealt to the target's side must equal what its fighters have suffered, so the player's
  // own losses are left out.
  const suffered = statistics.filter(({ playerId }) => playerId === target.id);
  expect(totalDamage).toBe(suffered.reduce((sum, { damageTaken }) => sum + damageTaken, 0));
  // The kind ends at once: `ended` has run without a second request, and no battle is left waiting
  // for one.
  expect([ended.mock.calls.length, client.player.records.CmdBattleReportVO.size]).toEqual([1, 0]);
});

it('players can replay their battles', () => {
  const client = enterAsNewRole();
  const { report } = playStage(client);
  const { battleId, statistics } = report;
  // `playStage` has already ended the battle and removed it from the running ones, so the report
  // must come from the archive.
  expect(client.ask('CmdGetBattleReportReqMsg', { battleId }).report).toEqual(report);
  expect(client.ask('CmdGetBattleStatisticsReqMsg', { battleId })).toMatchObject({
    isVictory: true,
    statistics,
  });
  expect(() => client.ask('CmdGetBattleReportReqMsg', { battleId: '1' })).toThrow('战报已过期');
});

it('developers can fight any stage without consequences', () => {
  const client = enterAsNewRole();
  // Goes straight to `challenge`, so even a stage without a kind of battle can be fought.
  const { report } = client.ask('CmdBattleTestReqMsg', { cmd: 'battle 802510' });
  expect(report.rightBattleInfo.playerInfo.name).toBe(findRow('stageRef_8', 802510, 'stageRefId')!.stageName);
  expect(client.player.records.CmdBattleReportVO.size).toBe(0);
});
