import type { Int64 } from '#framework/proto/int64';
import { minute } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { isStronger } from './rivals';

/** A season in which the winner of a fight takes the loser's rank if it is better. */
interface Standings {
  /** Ids of the players, the best first. */
  places: Int64[];
  /** Time up to which bots' fights are simulated, in milliseconds. */
  time: number;
}

/** Number of top ranks for which all players can watch the fights. */
export const topRanks = 10;

/** Swaps the ranks if the winner's is worse. Returns the number of ranks gained. */
export function swapRanks(places: Int64[], winner: Int64, loser: Int64): number {
  const [from, to] = [places.indexOf(winner), places.indexOf(loser)];
  if (from < to) return 0;
  places[to] = winner;
  places[from] = loser;
  return from - to;
}

/**
 * Returns random opponents, most of them above the player. Top players also get opponents right below them.
 *
 * @param reach maximum distance in ranks above the player
 */
export function findTargets(
  { world, id }: Player,
  places: readonly Int64[],
  { count, reach }: { count: number; reach: number },
): Int64[] {
  const others = places.filter(other => other !== id);
  const own = places.includes(id) ? places.indexOf(id) : others.length;
  const first = Math.max(own - reach, 0);
  return world.random.pickInOrder(others.slice(first, Math.max(own, first + count)), count);
}

/** Interval between two fights of bots. */
const fightInterval = 30 * minute;
/** Maximum distance in ranks between a bot and its opponent above. */
const botReach = 6;
/** Age from which fights between bots are no longer simulated as battles. */
const maxReportAge = 6 * 60 * minute;

/**
 * Simulates the fights of bots on all servers since the last call.
 *
 * @param attack simulates a battle at a past moment
 */
export function simulateRankFights(
  world: World,
  standings: Standings,
  attack: (attacker: Player, defender: Player, time: number) => unknown,
): void {
  const { places } = standings;
  const { random } = world;
  while (standings.time + fightInterval <= world.now) {
    standings.time += fightInterval;
    const from = 1 + random.below(places.length);
    const attacker = world.findPlayer(places[from]);
    const defender = world.findPlayer(places[Math.max(from - 1 - random.below(botReach), 0)]);
    if (!attacker || !defender || !isBot(attacker)) continue;
    const isForBest = places.indexOf(defender.id) < topRanks;
    const isSeen = !isBot(defender) || (isForBest && world.now - standings.time < maxReportAge);
    if (isSeen) attack(attacker, defender, standings.time);
    else if (isStronger(attacker, defender)) swapRanks(places, attacker.id, defender.id);
  }
}
