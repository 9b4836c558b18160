/*
 * Builds a player with two days of endless trial behind him, and bots as his friends, on an
 * in-process server with a movable clock. The setup plays through the client's own requests: fight
 * stores a formation, then chooses buffs and ends battles wave by wave. It runs once on loading,
 * and prepareTrial later activates the server and requests the info for the model.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { botsOf } from '#sandbox/people/bots';
import { befriend } from '#sandbox/people/friends';
import { InProcessServer } from '#test/net/in-process-server';

const hour = 3_600_000;
/**
 * Read by the server through a function, so that a later change moves its time.
 */
let now = 1_800_000_000_000;

/** A player who has played the endless trial for some days, and his friends. */
const server = await InProcessServer.open({
  rules: await rulesOf('friend', 'people', 'rank', 'game-copy'),
  now: () => now,
});
const { client } = server;
const { player, world } = client;
Object.assign(player.role, { level: 62, nickname: '青衫客' });
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 160, star: 10, caste: 6 });
  updateHero(hero, player);
}
const people = botsOf(world, player.serverId);
// Levels fall by 3 per rank and stop at 10: rank 0 has 68, rank 19 has 11, and rank 20 has 10
// instead of 8.
for (const [rank, person] of people.entries()) person.role.level = Math.max(68 - 3 * rank, 10);
// Six bots, ranks 8 to 13, with levels from 44 to 29.
for (const person of people.slice(8, 14)) befriend(person, player);

const team = 9;
const { monsters } = player.records.CmdFormationVO.get(FormationType.main);

/** Fights a number of waves, or until the first defeat. */
function fight(waves = Number.POSITIVE_INFINITY): void {
  client.ask('CmdMonsterFormationReqMsg', { info: { teamRefId: team, monsters } });
  for (let wave = 0; wave < waves; wave++) {
    const { curBuff, curBattleStageRefId } = client.ask('CmdEndlessTrialInfoReqMsg');
    // Without a current stage the run is over. The first round skips this check.
    if (wave && !curBattleStageRefId) return;
    // A buff is chosen only if none is active, and it is the first one offered.
    if (!curBuff) {
      const { refId } = client.ask('CmdEndlessTrialBuffListReqMsg');
      client.ask('CmdEndlessTrialSelectBuffReqMsg', { refId: refId[0] });
    }
    // Takes the first report on record, whose ids the request below needs.
    const [battle] = player.records.CmdBattleReportVO.all();
    client.ask('CmdBattleEndReqMsg', { stageRefId: battle.stageRefId, battleId: battle.battleId });
  }
}

fight();
// The second run takes place a day later, stops after at most seven waves and is then given up.
now += 24 * hour;
fight(7);
client.ask('CmdEndlessTrialGiveUpReqMsg');
const [battle] = player.records.CmdBattleReportVO.all();
// Ends a battle that is still on record after giving up.
if (battle) client.ask('CmdBattleEndReqMsg', { stageRefId: battle.stageRefId, battleId: battle.battleId });

/** Logs the client in as this player. */
export function prepareTrial(): void {
  server.activate();
  void DI.ModelMgr.ModelGameCopyEndlessTrial.cmdEndlessTrialInfoReqMsg(false, false, false);
}
