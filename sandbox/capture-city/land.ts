import { getRow, rows } from '#sandbox/core/tables';
import type { Season, Team } from './season';

/** Value of `type` for bases, which can't be attacked. */
const base = 1;

export const isBase = (city: number): boolean => getRow('cityRef', city).type === base;

export const baseOf = (camp: number): number =>
  rows('cityRef').rows.find(row => row.type === base && row.camp === camp)!.refId;

/** Returns whether armies of the camp can pass through the city. */
function isOpen({ cities }: Season, city: number, camp: number): boolean {
  return cities[city].camp === camp && !cities[city].siege;
}

/** Returns whether armies of the camp can enter the city, as attackers or defenders. */
function canEnter({ cities }: Season, city: number, camp: number): boolean {
  const { camp: owner, siege } = cities[city];
  if (owner === camp) return true;
  return !isBase(city) && (!siege || siege.camp === camp);
}

/** Returns all cities that an army can reach, the nearest first. */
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

/**
 * Returns whether a route is valid: all cities are connected, and the army can pass through all except the last one.
 */
export function isRoute(season: Season, { city, camp }: Team, route: readonly number[]): boolean {
  return route.every((place, at) => {
    const before = at ? route[at - 1] : city;
    return getRow('cityRef', before).moveCity.includes(place) && (!at || isOpen(season, before, camp));
  });
}
