import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { minute } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { isBot, secondsAway } from '#sandbox/people/presence';
import { rob, sendCaravan, simulateRobbery, targetsOf, unloadArrived } from './caravans';
import { escortedGrade, requestEscortFromPlayer } from './escorts';
import { simulateAttack } from './hunt';
import { attempt, type RoadSeason, road } from './road';

/** Maximum time to make up for after a long time without players. */
const maxCatchUp = 180 * minute;

/** Average number of minutes between actions of an online bot. */
const intervals = { send: 20, strike: 20, offer: 400 };
/** Offline bots send caravans, too, but this many times less often. So the road is never empty. */
const offlineIntervalFactor = 4;
/** Average number of minutes between robberies of bots. */
const robberyInterval = 8;
const maxCaravans = 3;
/** Grades of the bots' caravans: high ones are rare. */
const grades = [1, 1, 2, 2, 3, 3, 4, 4, 5, 6];
const incense = 30;

/**
 * Simulates the bots of all servers since the last call: they send caravans, rob bots and players, fight the gold camel
 * and make offerings.
 */
export function simulateRoad(world: World, season: RoadSeason, until = world.now): void {
  const state = road(world);
  let time = Math.max(state.time, until - maxCatchUp);
  if (time + minute <= until) {
    const bots = eligiblePlayers(world, eCARD_FUNCTION_TYPE.silkroad).filter(isBot);
    for (; time + minute <= until; time += minute) simulateMinute(world, season, bots, time / 1000 + 60);
    state.time = time;
  }
  unloadArrived(world, season, until / 1000);
}

function simulateMinute(world: World, season: RoadSeason, bots: readonly Player[], seconds: number): void {
  const { random } = world;
  unloadArrived(world, season, seconds);
  const awake = bots.filter(bot => !secondsAway(bot));
  for (const bot of bots) {
    const sendInterval = intervals.send * (awake.includes(bot) ? 1 : offlineIntervalFactor);
    if (!random.below(sendInterval) && countOf(bot) < maxCaravans) send(bot, Math.floor(seconds));
  }
  for (const bot of awake) {
    if (season.hunt.isOn && !random.below(intervals.strike)) simulateAttack(bot, season.hunt);
    if (!random.below(intervals.offer)) season.incense[random.below(2)] += incense;
  }
  if (awake.length && !random.below(robberyInterval)) attackCaravan(random.pick(awake), season, seconds);
}

function send(bot: Player, start: number): void {
  const { world } = bot;
  const grade = world.random.pick(grades);
  const isThere = world.seconds - start < 60 && !secondsAway(bot);
  if (grade === escortedGrade && isThere && requestEscortFromPlayer(bot)) return;
  sendCaravan(bot, grade, { start });
}

const countOf = ({ world, id }: Player): number =>
  road(world).caravans.filter(({ owner }) => owner === id).length;

function attackCaravan(robber: Player, season: RoadSeason, seconds: number): void {
  const { world } = robber;
  const targets = targetsOf(robber, seconds);
  if (!targets.length) return;
  const caravan = world.random.pick(targets);
  const owner = world.findPlayer(caravan.owner);
  if (!owner || isBot(owner)) simulateRobbery(robber, caravan, season);
  else attempt(world, caravan, () => rob(robber, caravan, season, Math.floor(seconds)));
}
