import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { heal } from './armies';
import { act, botInterval, callToArms } from './bots';
import type { Season, War } from './season';
import { storm } from './sieges';

/** Seconds between two meetings of armies in a siege. */
const fightInterval = 20;
/** Seconds between two times that cities bring their camps points. */
const harvest = 600;
/**
 * What is long over happens in large steps. The last minute goes by second for second: who looks at the land sees one
 * thing after the other.
 */
const steps = [
  { since: 7200, step: 1800 },
  { since: 60, step: fightInterval },
  { since: 0, step: 1 },
];

/** Lets a war go on until some moment, in milliseconds. */
export function playOn(world: World, season: Season, until: number): void {
  if (!season.hasPeople) callToArms(world, season);
  for (;;) {
    const left = (until - season.time) / 1000;
    if (left < 1) return;
    const { step } = steps.find(({ since }) => left > since)!;
    season.time += step * 1000;
    goOn({ world, season, now: Math.floor(season.time / 1000) }, step);
  }
}

function goOn(war: War, step: number): void {
  const { world, season, now } = war;
  for (const team of season.teams) if (team.rests && team.rests <= now) heal(team);
  for (const [city, { siege }] of Object.entries(season.cities)) {
    if (!siege) continue;
    // Each siege has its own beat.
    for (let times = timesIn(step, now - siege.begins, fightInterval); times > 0; times--)
      storm(war, Number(city));
  }
  for (const team of [...season.teams]) {
    const isDue = world.random.below(botInterval) < step;
    if (isDue && isBot(world.findPlayer(team.player)!)) act(war, team);
  }
  bringIn(war, timesIn(step, now, harvest));
}

/** How often something that comes again and again has come in the last step. */
const timesIn = (step: number, now: number, interval: number): number =>
  Math.floor(now / interval) - Math.floor((now - step) / interval);

function bringIn({ season }: War, times: number): void {
  if (!times) return;
  for (const [city, { camp }] of Object.entries(season.cities)) {
    season.points[camp] += times * getRow('cityTypeRef', getRow('cityRef', Number(city)).type).point;
  }
}
