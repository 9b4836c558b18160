import { DI } from '#app/controller/di';
import { hour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer, startServices } from '#test/net/in-process-server';

const monday = Date.parse('2027-01-25T11:00:00+08:00');
const fortnight = 14 * 24 * hour;
const final = 11;

const rules = await rulesOf('arena', 'people', 'rank');
await startServices();
await DI.ModelMgr.ModelArenaJiuZhou.enter();
await DI.ModelMgr.ModelArenaJiuZhou.afterEnterGame();

/** Creates a player who has bet on all matches but his own, in a whole season and in the next one up to a round. */
function follow(lastRound: number, isFought: boolean): InProcessServer {
  let now = monday - hour;
  const server = InProcessServer.logIn({ rules, now: () => now });
  const { client } = server;
  makeStrong(client.player);
  const play = (begin: number, last: number) => {
    for (let round = 1; round <= last; round++) {
      now = begin + ((round - 1) * 12 + 3) * hour;
      client.ask('CmdJiuZhouHomePageReqMsg');
      const { cmdJiuZhouGroupGuess: match } = client.ask('CmdJiuZhouGuessInfoReqMsg', { sign: true });
      const { leftId, rightId } = match!.cmdGamblingInfo!;
      if (leftId === client.player.id || rightId === client.player.id) continue;
      client.ask('CmdJiuZhouWagerReqMsg', { playerId: round % 3 ? leftId : rightId, number: 50 * round });
    }
  };
  play(monday, final);
  play(monday + fortnight, lastRound);
  if (isFought) now += 8 * hour;
  client.ask('CmdJiuZhouStageInfoReqMsg');
  // Drops messages that the player has received in the meantime.
  client.batches.length = 0;
  return server;
}

function makeStrong(player: Player): void {
  Object.assign(player.role, { level: 68, vipLevel: 6, nickname: '青衫客' });
  const heroes = player.records.CmdMonsterVO.all();
  for (const hero of heroes) {
    Object.assign(hero, { level: 180, star: 11, caste: 8 });
    updateHero(hero, player);
  }
  player.role.power = heroes.reduce((sum, { configInfo }) => sum + configInfo!.monsterPower, 0);
}

const inKnockout = follow(8, false);
const afterFinal = follow(final, true);

/** Logs the client in as a player during the bets on the last sixteen. */
export const prepareTournament = (): void => enterAs(inKnockout);

/** Logs the client in as a player after the final. */
export const prepareAfterFinal = (): void => enterAs(afterFinal);

function enterAs(line: InProcessServer): void {
  line.activate();
  DI.ModelMgr.ModelArenaJiuZhou.hadOpenLastComplete = true;
}

export const { client } = inKnockout;
