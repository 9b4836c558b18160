/*
 * Prepares a strong player on an in-process server with the culmination rules while the module
 * loads. preparePeak then logs him in and gives the client a server list, followed by his own
 * server's id.
 */
import { DI } from '#app/controller/di';
import { toServerRecords } from '#app/game/start-up/server-record';
import { pinnacle } from '#sandbox/challenge/culmination/pinnacle';
import { rulesOf } from '#sandbox/core/rules-of';
import { servers } from '#sandbox/core/servers';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({
  rules: await rulesOf('challenge/culmination', 'people', 'rank'),
  // The clock stands still at this moment, so the example shows the same stage of the season
  // whenever it runs.
  now: () => Date.parse('2027-01-22T16:00:00+08:00'),
});
const { client } = server;
const { player } = client;
Object.assign(player.role, { level: 78, vipLevel: 6, nickname: '青衫客' });
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 160, star: 10, caste: 6 });
  updateHero(hero, player);
}
client.ask('CmdHeartBeatReqMsg');
// Vacates seat 6, which leaves a free place to show.
delete pinnacle.at(player.world).season.holders[6];

/** Logs the client in as a player in the first week, with five of the six seats taken. */
export function preparePeak(): void {
  server.activate();
  // Works on copies, so the sandbox's own server list stays unchanged.
  const known = servers.map(server => ({ ...server, host: '' }));
  DI.ModelMgr.ModelServer.injectServerListData(toServerRecords(known, false));
  DI.ModelMgr.ModelServer.serverId = player.serverId;
}
