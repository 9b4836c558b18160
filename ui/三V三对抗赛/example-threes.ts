/*
 * Plays the first evening of a 3v3 contest on an in-process server while the module loads. The
 * player founds a team, fills it with an applicant and an invited friend, signs up and fights.
 * Each step needs the state left by the one before, so their order matters. The results are
 * exported for the examples, and `prepareThrees` copies them into the client's models.
 */
import { DI } from '#app/controller/di';
import { toServerRecords } from '#app/game/start-up/server-record';
import { CmdThreeVThreeStage } from '#app/generated/enums';
import { rulesOf } from '#sandbox/core/rules-of';
import { servers } from '#sandbox/core/servers';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const second = 1000;
const hour = 3600 * second;

let now = Date.parse('2027-01-15T20:00:00+08:00');
const server = await InProcessServer.open({
  rules: await rulesOf('three-pvp', 'people', 'rank'),
  now: () => now,
});
const { client } = server;
const { player } = client;
Object.assign(player.role, { level: 80, vipLevel: 6, diamond: 128_600, nickname: '青衫客' });
// Levels are set before `updateHero`, which works on the changed hero. The player's power is
// summed only afterwards, from the updated heroes.
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 160, star: 10, caste: 7 });
  updateHero(hero, player);
}
player.role.power = player.records.CmdMonsterVO.all().reduce(
  (sum, { configInfo }) => sum + configInfo!.monsterPower,
  0,
);

const home = () => client.ask('CmdThreeVThreeHomePageReqMsg');

client.ask('CmdThreeVThreeCreateOrUpdateTeamReqMsg', {
  teamName: '常山义从',
  teamId: -1,
  powerLimit: -1,
  levelLimit: -1,
  audit: 1,
});
// Time has to pass before there are applicants to read. The heartbeat gives the server a request
// at the new time.
now += 130 * second;
client.ask('CmdHeartBeatReqMsg');
const [applicant] = client.ask('CmdThreeVThreeApplyInfoReqMsg').players;
const { players } = client.ask('CmdThreeVThreeRefreshPlayerReqMsg');
/**
 * Skips the applicant, so that the two free places go to different players.
 */
const friend = players.find(({ playerId }) => playerId !== applicant.playerId)!;
client.ask('CmdThreeVThreeInvitePlayerReqMsg', { invitePlayerId: friend.playerId });
// Leaves the invited friend 30 seconds before the team is completed and signed up.
now += 30 * second;
client.ask('CmdHeartBeatReqMsg');
client.ask('CmdThreeVThreeApproveApplyReqMsg', { applyPlayerId: applicant.playerId });
client.ask('CmdThreeVThreeSignUpReqMsg');

/** Fights the first team of the list of opponents. */
function fight() {
  // Moves on an hour for each battle. After the 160 seconds above, the three calls fight at
  // 21:02:40, 22:02:40 and 23:02:40.
  now += hour;
  const [{ teamId }] = client.ask('CmdThreeVThreeRefreshEnemyCSReqMsg').enemies;
  // Asked before the challenge, so the teams are shown as they stood before the battle.
  const [selfTeam, targetTeam] = client.ask('CmdThreeVThreeChallengeInfoCSReqMsg', {
    targetTeamId: teamId,
  }).teams;
  return { selfTeam, targetTeam, ...client.ask('CmdThreeVThreeChallengeCSReqMsg', { targetTeamId: teamId }) };
}

// This battle's result is dropped, but it stays in the contest's history for the two that follow.
fight();
/** Result and report of a battle. */
export const { detail, report } = fight();
/** Teams of the next battle. */
export const { selfTeam, targetTeam } = fight();

/** Logs the client in as a player on the first evening of the contest, with a full team. */
export function prepareThrees(): void {
  server.activate();
  const { Model3v3, ModelServer } = DI.ModelMgr;
  ModelServer.injectServerListData(
    toServerRecords(
      servers.map(server => ({ ...server, host: '' })),
      false,
    ),
  );
  ModelServer.serverId = player.serverId;
  // Asked again at each preparation, so the page reflects the battles already fought.
  Model3v3.homeInfo = home();
  Model3v3.threeVthreeStatus = CmdThreeVThreeStage.BATTLE;
  Model3v3.tlThreeVThreeReportDetail = detail;
}
