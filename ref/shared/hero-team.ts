import type { StageEnemy } from '#app/ref/rows/battle';
import { heroes } from '../hero';

export const heroNamed = (name: string) => heroes.find(hero => hero.name === name)!;

/** Ids of a hero's avatar and figure in `ornamentRef`, where they follow the order of the heroes. */
export function looksOf(name: string): { head: number; figure: number } {
  const index = heroes.indexOf(heroNamed(name));
  return { head: 311001 + index, figure: 331001 + index };
}

/** A team of heroes of the same level and star. The sturdiest stand in front. */
export function heroTeam(
  names: readonly string[],
  { level, star }: { level: number; star: number },
): StageEnemy[] {
  return names
    .map(heroNamed)
    .toSorted((one, other) => one.type - other.type)
    .map(({ refId }, place) => ({
      monsterRefId: refId,
      level,
      star,
      caste: Math.round(star / 1.5),
      location: place + 1,
    }));
}

/** Position of a leader among soldiers. */
const middlePosition = 2;

/** Replaces the soldier in the middle by a hero of the same level. */
export const withLeader = (name: string, soldiers: readonly StageEnemy[]): StageEnemy[] =>
  soldiers.map(soldier =>
    soldier.location === middlePosition ? { ...soldier, monsterRefId: heroNamed(name).refId } : soldier,
  );
