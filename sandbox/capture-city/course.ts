import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { heal } from './armies';
import { act, botInterval, enlistBots } from './bots';
import type { Season, War } from './season';
import { storm } from './sieges';

/** Seconds between two fights of a siege. */
const fightInterval = 20;
/** Seconds between two times at which camps get points for their cities. */
const pointsInterval = 600;
/**
 * Steps of the simulation, in seconds: large ones for events long ago, one second for the last minute. So viewers get
 * changes one by one.
 */
const steps = [
  { since: 7200, step: 1800 },
  { since: 60, step: fightInterval },
  { since: 0, step: 1 },
];

/**
 * Simulates a war up to a moment.
 *
 * @param until in milliseconds
 */
export function simulateUntil(world: World, season: Season, until: number): void {
  if (!season.hasPeople) enlistBots(world, season);
  for (;;) {
    const left = (until - season.time) / 1000;
    if (left < 1) return;
    const { step } = steps.find(({ since }) => left > since)!;
    season.time += step * 1000;
    simulateStep({ world, season, now: Math.floor(season.time / 1000) }, step);
  }
}

function simulateStep(war: War, step: number): void {
  const { world, season, now } = war;
  for (const team of season.teams) if (team.rests && team.rests <= now) heal(team);
  for (const [city, { siege }] of Object.entries(season.cities)) {
    if (!siege) continue;
    // Fights are counted from the start of each siege.
    for (let times = timesIn(step, now - siege.begins, fightInterval); times > 0; times--)
      storm(war, Number(city));
  }
  for (const team of [...season.teams]) {
    const isDue = world.random.below(botInterval) < step;
    if (isDue && isBot(world.findPlayer(team.player)!)) act(war, team);
  }
  addCityPoints(war, timesIn(step, now, pointsInterval));
}

/** Returns how often a recurring event was due in the last step. All times are in seconds. */
const timesIn = (step: number, now: number, interval: number): number =>
  Math.floor(now / interval) - Math.floor((now - step) / interval);

function addCityPoints({ season }: War, times: number): void {
  if (!times) return;
  for (const [city, { camp }] of Object.entries(season.cities)) {
    season.points[camp] += times * getRow('cityTypeRef', getRow('cityRef', Number(city)).type).point;
  }
}
