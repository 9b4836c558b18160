/*
 * Builds a strong player with a saved formation for each boss team on an in-process server, then
 * asks for a boss battle. All of this happens once, while the module loads. `prepareBoss` later
 * activates that server and fills in the server list, and `ownBattles` reads the reports.
 */
import { DI } from '#app/controller/di';
import { toServerRecords } from '#app/game/start-up/server-record';
import { bossTeams } from '#sandbox/challenge/boss/attacks';
import { rulesOf } from '#sandbox/core/rules-of';
import { servers } from '#sandbox/core/servers';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const evening = Date.parse('2027-01-15T20:20:00+08:00');
const people = 40;

const rules = await rulesOf('challenge/boss', 'people', 'rank');
const server = await InProcessServer.open({ rules, now: () => evening });
const { client } = server;
const { player } = client;
Object.assign(player.role, { level: 68, vipLevel: 6, nickname: '青衫客' });
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 160, star: 10, caste: 6 });
  updateHero(hero, player);
}
const heroes = player.records.CmdMonsterVO.all();
for (const [at, teamRefId] of bossTeams.entries()) {
  // Deals the heroes out in turn, so no hero lands in two teams. With three teams, the first would
  // get places 0, 3, 6, 9 and 12. A team has at most five heroes, and locations count from 1.
  const monsters = heroes
    .filter((_hero, place) => place % bossTeams.length === at)
    .slice(0, 5)
    .map(({ monsterUniqueId, playerId }, place) => ({
      monsterUniqueId,
      playerId,
      location: place + 1,
      self: true,
    }));
  player.records.CmdFormationVO.put({ teamRefId, monsters, saveTimes: 1 });
}
// Sends 40 heartbeats before the request for the battle.
for (let turn = 0; turn < people; turn++) client.ask('CmdHeartBeatReqMsg');
client.ask('CmdBossServerBattleCSReqMsg');

/** Logs the client in as a player on a Friday evening. */
export function prepareBoss(): void {
  server.activate();
  // Works on copies, so the shared `servers` keep their own hosts.
  const known = servers.map(server => ({ ...server, host: '' }));
  DI.ModelMgr.ModelServer.injectServerListData(toServerRecords(known, false));
  DI.ModelMgr.ModelServer.serverId = player.serverId;
}

export const ownBattles = () => client.ask('CmdBossServerReportCSReqMsg').tlCmdBossServerBattle;
