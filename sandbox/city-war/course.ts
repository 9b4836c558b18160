import { isPerson } from '../people/presence';
import { getRow } from '../tables';
import type { World } from '../world';
import { heal } from './armies';
import { act, callToArms, paceOfPeople } from './people';
import type { Season, War } from './season';
import { storm } from './sieges';

/** In seconds: two armies meet so often in each siege. */
const pace = 20;
/** What is long over happens in large steps, … */
const largePace = 1800;
/** … and what was within this time in small ones. */
const remembered = 7200;
/** So often cities bring their camps points. */
const harvest = 600;

/** Lets a war go on until some moment, in milliseconds. */
export function playOn(world: World, season: Season, until: number): void {
  if (!season.hasPeople) callToArms(world, season);
  for (;;) {
    const step = until - season.time > remembered * 1000 ? largePace : pace;
    if (season.time + step * 1000 > until) return;
    season.time += step * 1000;
    goOn({ world, season, now: Math.floor(season.time / 1000) }, step);
  }
}

function goOn(war: War, step: number): void {
  const { world, season, now } = war;
  for (const team of season.teams) if (team.rests && team.rests <= now) heal(team);
  for (const [city, { siege }] of Object.entries(season.cities)) {
    for (let left = siege ? step : 0; left > 0; left -= pace) storm(war, Number(city));
  }
  for (const team of [...season.teams]) {
    const isDue = world.random.below(paceOfPeople) < step;
    if (isDue && isPerson(world.findPlayer(team.player)!)) act(war, team);
  }
  bringIn(war, Math.floor(now / harvest) - Math.floor((now - step) / harvest));
}

function bringIn({ season }: War, times: number): void {
  if (!times) return;
  for (const [city, { camp }] of Object.entries(season.cities)) {
    season.points[camp] += times * getRow('cityTypeRef', getRow('cityRef', Number(city)).type).point;
  }
}
