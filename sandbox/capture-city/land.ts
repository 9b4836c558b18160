import { getRow, rows } from '#sandbox/core/tables';
import type { Season, Team } from './season';

/** The `type` of the places that nobody can take. */
const base = 1;

export const isBase = (city: number): boolean => getRow('cityRef', city).type === base;

export const baseOf = (camp: number): number =>
  rows('cityRef').rows.find(row => row.type === base && row.camp === camp)!.refId;

/** Whether armies of a camp can march on from a city. */
function isOpen({ cities }: Season, city: number, camp: number): boolean {
  return cities[city].camp === camp && !cities[city].siege;
}

/** Whether an army can go to a city: as an enemy, or to help its own camp there. */
function canEnter({ cities }: Season, city: number, camp: number): boolean {
  const { camp: owner, siege } = cities[city];
  if (owner === camp) return true;
  return !isBase(city) && (!siege || siege.camp === camp);
}

/** Where an army can go, the near places first. */
export function placesFor(season: Season, { city, camp }: Pick<Team, 'city' | 'camp'>): number[] {
  const found = new Set([city]);
  for (const place of found) {
    if (place !== city && !isOpen(season, place, camp)) continue;
    for (const next of getRow('cityRef', place).moveCity) {
      if (canEnter(season, next, camp)) found.add(next);
    }
  }
  found.delete(city);
  return [...found];
}

/** Whether a route leads along roads, through open cities of the army's own camp, to its last place. */
export function isRoute(season: Season, { city, camp }: Team, route: readonly number[]): boolean {
  return route.every((place, at) => {
    const before = at ? route[at - 1] : city;
    return getRow('cityRef', before).moveCity.includes(place) && (!at || isOpen(season, before, camp));
  });
}
