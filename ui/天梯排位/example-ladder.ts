/*
 * Prepares a ladder player who has fought three battles, and exports the report and both sides of
 * the second one. Time is a variable that the server reads through a closure, so the module can
 * move it on between requests.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { toServerRecords } from '#app/game/start-up/server-record';
import { rulesOf } from '#sandbox/core/rules-of';
import { servers } from '#sandbox/core/servers';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const hour = 3_600_000;
const saturday = Date.parse('2027-01-16T00:00:00+08:00');

/**
 * Opens the server on Friday at 23:00. The later jump to 9:00 thus crosses midnight into Saturday.
 */
let now = saturday - hour;
const server = await InProcessServer.open({ rules: await rulesOf('war', 'people', 'rank'), now: () => now });
const { client } = server;
const { player } = client;
Object.assign(player.role, { level: 68, vipLevel: 6, diamond: 128_600, nickname: '青衫客' });
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 140, star: 9, caste: 6 });
  updateHero(hero, player);
}
// Adds up the power of the heroes only after `updateHero` has run on each with its new level and
// stars.
player.role.power = player.records.CmdMonsterVO.all().reduce(
  (sum, { configInfo }) => sum + configInfo!.monsterPower,
  0,
);
const { monsters } = player.records.CmdFormationVO.get(FormationType.main);
player.records.CmdFormationVO.put({ teamRefId: FormationType.Ladder, monsters });

/** Fights the second opponent. */
function fight() {
  // Each fight is an hour after the last: 10:00, 11:00 and 12:00, which leaves the clock at noon.
  now += hour;
  // Asks for the opponents anew before each fight, and needs at least two of them.
  const [, { basicInfo, index }] = client.ask('CmdLadderInfoCSReqMsg').tlPlayer;
  return client.ask('CmdLadderBattleCSReqMsg', { targetPlayerId: basicInfo!.id, index });
}

now = saturday + 9 * hour;
client.ask('CmdHeartBeatReqMsg');
fight();

/** Result of a battle. */
export const { report, left, right } = fight();
fight();

/** Logs the client in as a player on a Saturday noon. */
export function prepareLadder(): void {
  server.activate();
  const known = servers.map(server => ({ ...server, host: '' }));
  DI.ModelMgr.ModelServer.injectServerListData(toServerRecords(known, false));
  DI.ModelMgr.ModelServer.serverId = player.serverId;
  // Hands the ladder state to the model directly, once the server is active.
  const { ladder } = client.ask('CmdServerGroupFunctionReqMsg');
  DI.ModelMgr.ModelSky.ladder = ladder;
}
