/*
 * Prepares a strong player who has fought for three seats of 神 war on an in-process server, and
 * exports the resulting info. The clock is a variable that moves on with each fight.
 */
import { enrol } from '#sandbox/arena/standings';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const firstStage = 31_000_001;
const hour = 3_600_000;
let now = 1_800_000_000_000 - 9 * hour;

export const server = await InProcessServer.open({
  rules: await rulesOf('arena', 'people', 'game-copy/god-war'),
  now: () => now,
});
const { client } = server;
const { player } = client;
Object.assign(player.role, { level: 72, nickname: '青衫客' });
enrol(player, 5000);
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 220, star: 15, caste: 10 });
  updateHero(hero, player);
}

/** Fights for a seat. 1 is the highest, 6 the lowest. */
function challenge(seat: number, godwarGrow: number): void {
  client.ask('CmdStartBattleReqMsg', { stageRefId: firstStage + seat - 1, godwarGrow });
  now += 3 * hour;
}

challenge(3, 5);
challenge(2, 1);
challenge(3, 10);
// The last fight moved the clock on by 3 hours. This takes back all but 200 s, so the info is
// requested 200 s after that fight began.
now -= 3 * hour - 200_000;

export const info = client.ask('CmdGodwarInfoReqMsg');
