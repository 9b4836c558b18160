import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { hour } from '#sandbox/core/durations';
import { servers } from '#sandbox/core/servers';
import type { World } from '#sandbox/core/world';
import { partySize, playersIn } from '#sandbox/parties/parties';
import { isBot } from '#sandbox/people/presence';
import { attack, similarTeams, simulateFight } from './fights';
import { createTrio, signUp, type Trio, trios, triosOf } from './trios';

const names = `
桃园遗风 虎牢三英 铁衣三骑 岁寒三友 三箭定军 连环三计 江东三虎 西凉三骑 三请孔明 一剑三杯 三更鼓角 三星照壁
三军司命 酒过三巡 鼎足而立 三叠阳关 三江口 三分天下 破阵三人行 风雪夜归 三尺青锋 三山半落 白马三俊 长坂三哨
三通鼓罢 荆襄三绝 巴山三剑 三更渡江 三寸不烂 北固三楼
`
  .trim()
  .split(/\s+/);

/** One in this many bots stays without a team and looks for one. */
const teamlessBotStep = 5;
/** One in this many teams has a free place. */
const openTeamStep = 3;
/** One in this many teams hides the heroes of its captain. */
const secretiveStep = 4;

/** Interval at which each team of bots challenges another one. */
const fightInterval = 2 * hour;
/** Older attacks on players' teams are decided without a battle that can be replayed. */
const maxReportAge = 6 * hour;
/** Number of teams of similar power from which bots choose an opponent. */
const reach = 6;

const isOfBots = (world: World, trio: Trio): boolean => playersIn(world, trio).every(isBot);

/** Forms new teams of bots and signs them up. Bots in players' teams stay there. */
export function formBotTeams(world: World): void {
  trios.disband(world, trio => isOfBots(world, trio));
  const free = eligiblePlayers(world, eCARD_FUNCTION_TYPE.threeVThree).filter(
    player => isBot(player) && !trios.findOf(player),
  );
  let founded = 0;
  for (const { id } of servers) {
    const bots = free.filter(({ serverId }) => serverId === id);
    const members = bots.filter((_bot, at) => (at + 1) % teamlessBotStep);
    while (members.length > 1) {
      const size = founded % openTeamStep === openTeamStep - 1 ? partySize - 1 : partySize;
      const [captain, ...others] = members.splice(0, size);
      const trio = createTrio(captain, {
        name: names[founded % names.length],
        powerLimit: -1,
        levelLimit: -1,
        isScreened: founded % 2 === 1,
      });
      for (const other of others) trios.addMember(trio, other);
      if (founded % secretiveStep === 0) trio.hidden = captain.id;
      signUp(trio, world);
      founded++;
    }
  }
}

/**
 * Simulates the attacks of bots' teams up to a moment.
 *
 * @param season - `time` is the moment up to which they are simulated, in milliseconds
 */
export function fightAsBots(world: World, season: { time: number }, until: number): void {
  for (; season.time + fightInterval <= until; season.time += fightInterval) {
    const at = season.time + fightInterval;
    for (const trio of triosOf(world).filter(trio => trio.isSignedUp && isOfBots(world, trio))) {
      const rival = world.random.pick(similarTeams(world, trio, reach));
      if (!rival) continue;
      const isSeen = !isOfBots(world, rival) && world.now - at < maxReportAge;
      if (isSeen) attack(world, trio, rival, at / 1000);
      else simulateFight(world, trio, rival);
    }
  }
}
