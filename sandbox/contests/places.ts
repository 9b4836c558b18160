import type { Int64 } from '#framework/proto/int64';
import { minute } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { isStronger } from './rivals';

/** A season in which players fight for places: whoever beats somebody above him takes his. */
interface Standings {
  /** The first one first. */
  places: Int64[];
  /** Up to when people have fought, in milliseconds. */
  time: number;
}

/** Fights for so many of the first places can be watched by all. */
export const bestPlaces = 10;

/** Gives how many places the winner has come up: none when he stood higher before. */
export function changePlaces(places: Int64[], winner: Int64, loser: Int64): number {
  const [from, to] = [places.indexOf(winner), places.indexOf(loser)];
  if (from < to) return 0;
  places[to] = winner;
  places[from] = loser;
  return from - to;
}

/**
 * Finds others whom a player can challenge: most of them above him, at the top also those right below.
 *
 * @param reach - how many places above him they stand at most
 */
export function findTargets(
  { world, id }: Player,
  places: readonly Int64[],
  { count, reach }: { count: number; reach: number },
): Int64[] {
  const others = places.filter(other => other !== id);
  const own = places.includes(id) ? places.indexOf(id) : others.length;
  const first = Math.max(own - reach, 0);
  return world.random.keepSome(others.slice(first, Math.max(own, first + count)), count);
}

/** How often one of the people fights. */
const fightInterval = 30 * minute;
/** They challenge those who stand at most so many places above them. */
const botReach = 6;
/** Battles that are longer ago nobody wants to see: they are only decided. */
const maxReportAge = 6 * 60 * minute;

/**
 * Lets the people of all servers do what they have done for their places since it was last called.
 *
 * @param attack - lets one of them really fight, at a moment that is over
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
    const isForBest = places.indexOf(defender.id) < bestPlaces;
    const isSeen = !isBot(defender) || (isForBest && world.now - standings.time < maxReportAge);
    if (isSeen) attack(attacker, defender, standings.time);
    else if (isStronger(attacker, defender)) changePlaces(places, attacker.id, defender.id);
  }
}
