/*
 * Builds a strong arena player with a history of battles, all while the module loads. The clock is
 * a variable that the server reads through a function, so fights can be spread over past hours
 * before it jumps to the final time. The friendly duel is fought last, at that time.
 */
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const hour = 3_600_000;

/**
 * Starts 60 hours early. Twelve hourly fights use up 12 of them, so the last one lies 48 hours
 * before the final time.
 */
let now = 1_800_000_000_000 - 60 * hour;
const server = await InProcessServer.open({
  rules: await rulesOf('arena', 'people', 'rank'),
  now: () => now,
});
const { client } = server;
const { player } = client;
Object.assign(player.role, { level: 68, vipLevel: 6, diamond: 128_600, nickname: '青衫客' });
player.gain({ refId: 200_034, number: 12 });
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 140, star: 9, caste: 6 });
  updateHero(hero, player);
}
// Summed after the loop above, so that it counts the raised heroes.
player.role.power = player.records.CmdMonsterVO.all().reduce(
  (sum, { configInfo }) => sum + configInfo!.monsterPower,
  0,
);

/** Fights the offered opponents once an hour. */
function fight(times: number): void {
  for (let left = times; left > 0; left--) {
    now += hour;
    // Asks anew before each fight, since it takes the first opponent of the current offer; an
    // empty offer would throw.
    const [{ playerId }] = client.ask('CmdPlatformInfoReqMsg').target;
    client.ask('CmdStartBattleReqMsg', { targetPlayerId: playerId, type: 16 });
  }
}

fight(12);
now = 1_800_000_000_000;
client.ask('CmdPlatformInfoReqMsg');

export { player, server };

/** Report of a friendly duel. */
export const { report: sparring } = client.ask('CmdStartBattleReqMsg', {
  targetPlayerId: client.ask('CmdPlatformInfoReqMsg').target[0].playerId,
  type: 48,
});
