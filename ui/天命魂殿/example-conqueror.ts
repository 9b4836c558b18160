/*
 * Prepares a strong player for several side campaigns when the module is loaded: heroes are
 * raised, formations filled, and then stages won through the same requests a client sends. The
 * three exported functions log in as this player, and two of them also request state for
 * particular screens. Heroes and formations have to be ready before the first battle.
 */
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import { CmdRankType } from '#app/generated/enums';
import { rulesOf } from '#sandbox/core/rules-of';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { InProcessServer } from '#test/net/in-process-server';

const { xiangYu, zhangLiao, zhouYu, diaoChan, guanYu } = HeroId;

const saturday = Date.parse('2027-01-16T20:20:00+08:00');

const rules = await rulesOf('tianminghundian', 'qqqz', 'grassland', 'people', 'rank');
/**
 * The clock stands still at Saturday 20:20, UTC+8, however long the examples run.
 */
const server = await InProcessServer.open({ rules, now: () => saturday });
const { client } = server;
const { player, world } = client;
await DI.ModelMgr.ModelQQQZ.enter();

Object.assign(player.role, { level: 80, diamond: 26_400, nickname: '青衫客' });
player.gain([xiangYu, zhangLiao, zhouYu, diaoChan, guanYu].map(refId => ({ refId, number: 1 })));
const heroes = player.records.CmdMonsterVO.all();
for (const hero of heroes) Object.assign(hero, { level: 180, star: 12 });
refreshHeroes(player);
/** Puts five heroes into a formation. */
function lineUp(teamRefId: number, from = 0): void {
  // Locations count from 1. With fewer than five heroes left after `from`, the formation is just
  // shorter.
  const monsters = heroes.slice(from, from + 5).map(({ monsterUniqueId, playerId }, place) => {
    return { monsterUniqueId, playerId, location: place + 1, self: true };
  });
  player.records.CmdFormationVO.put({ teamRefId, monsters, saveTimes: 1 });
}

const riders = 33;
lineUp(riders);
lineUp(FormationType.qiqinqizong_1);
// Starts at the sixth hero, so the two formations of this campaign share no one: heroes 1 to 5 and
// 6 to 10.
lineUp(FormationType.qiqinqizong_2, 5);
world.flush();

function win(stageRefId: number): void {
  // The battle has to start first, as ending it takes the id from its report.
  const { report } = client.ask('CmdStartBattleReqMsg', { stageRefId });
  client.ask('CmdBattleEndReqMsg', { stageRefId, battleId: report!.battleId });
}

for (const soul of [1, 2, 3, 4, 5]) win(62_000_000 + soul);
for (let stage = 1; stage <= 12; stage++) win(57_000_000 + stage);
win(56_000_002);
client.ask('CmdQiQinQiZongSweepReqMsg');

/** Logs the client in as a player who has come far in the side campaigns, on a Saturday evening. */
export const prepareConqueror = (): void => server.activate();

/** Also requests the state of the grassland, which some screens expect. */
export function prepareRider(): void {
  prepareConqueror();
  // Neither request is awaited, so the function returns without waiting for the answers.
  void DI.ModelMgr.ModelStage.requestGrasslandInfo();
  void DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.Grassland_1, TaskType.Grassland_2]);
}

/** Also requests the state of 七擒七纵, which its windows expect. */
export function prepareHunter(): void {
  // Activates the server before the requests below go out.
  prepareConqueror();
  void DI.ModelMgr.ModelQQQZ.sendQiQinQiZongInfoReqMsg();
  void DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(CmdRankType.QiQinQiZong);
}
