/*
 * Builds a sandbox player with a team and five days of battles, for examples of the star screens.
 * The steps at the top level run once, on import, against an in-process server: heroes are raised,
 * a team is created and others are invited, days are fought, then stones are gained for the
 * level-ups. prepareStars later hands the resulting team to the client's model.
 */
import { DI } from '#app/controller/di';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { nextLevel } from '#sandbox/star-horoscope/destiny';
import { InProcessServer } from '#test/net/in-process-server';

const starStones = 202400;
let now = Date.parse('2027-01-22T16:00:00+08:00');

const server = await InProcessServer.open({
  rules: await rulesOf('star-horoscope', 'people', 'chat-new'),
  // Reads the variable at each call, so adding to `now` moves the server's time.
  now: () => now,
});
const { client } = server;
const { player } = client;
Object.assign(player.role, { level: 78, vipLevel: 6, nickname: '青衫客' });
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 160, star: 11, caste: 6 });
  updateHero(hero, player);
}
client.ask('CmdHeartBeatReqMsg');

const ownHeroes = player.records.CmdMonsterVO.all().slice(0, 2);

/** Adds two players to the player's team and fights with them for a day. */
function fightForADay(): void {
  const { saveTime, members } = client.ask('CmdStarsHomePageCSReqMsg').info!;
  const others = members.flatMap(({ monsters }) => monsters.filter(({ playerId }) => playerId !== player.id));
  // Locations from 1 to 6 that no other player's hero holds. With others on 1 and 3 this gives 2,
  // 4, 5, 6, so the player's two heroes take 2 and 4.
  const free = [1, 2, 3, 4, 5, 6].filter(location => !others.some(hero => hero.location === location));
  const own = ownHeroes.map(({ monsterUniqueId, playerId }, at) => ({
    monsterUniqueId,
    playerId,
    location: free[at],
  }));
  // The others' heroes are sent along with the player's own, together with the saveTime just read
  // from the home page.
  client.ask('CmdStarsSaveMonsterCSReqMsg', { monsters: [...others, ...own], saveTime });
  client.ask('CmdStarsBattleCSReqMsg');
}

client.ask('CmdStarsCreateTeamCSReqMsg', { rank: nextLevel(player) });
for (const { player: other } of client.ask('CmdStarsRecommendPlayerCSReqMsg').playerInfo.slice(0, 2)) {
  client.ask('CmdStarsInvitePlayerCSReqMsg', { invitePlayerId: other.playerId });
}
now += 60_000;
client.ask('CmdHeartBeatReqMsg');
for (let day = 0; day < 5; day++) {
  fightForADay();
  now += 86_400_000;
}
player.gain({ refId: starStones, number: 300 });
for (let star = 0; star < 16; star++) client.ask('CmdStarsSystemLevelUpReqMsg');

/** Logs the client in as a player who leads a team. */
export function prepareStars(): void {
  server.activate();
  DI.ModelMgr.ModelStars._starsChallengeInfo = client.ask('CmdStarsHomePageCSReqMsg').info!;
}
