import type { StageEnemy } from '#app/ref/rows/battle';
import { heroes } from '../hero';

export const heroNamed = (name: string) => heroes.find(hero => hero.name === name)!;

/** What a hero looks like: ids of `ornamentRef`, where avatars and figures follow each other like the heroes. */
export function looksOf(name: string): { head: number; figure: number } {
  const index = heroes.indexOf(heroNamed(name));
  return { head: 311001 + index, figure: 331001 + index };
}

/** Heroes who have grown together. Whoever can bear most stands in front. */
export function company(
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

/** Where the leader of soldiers stands. */
const midst = 2;

/** Soldiers with a hero in their midst, who has grown like them. */
export const ledBy = (name: string, soldiers: readonly StageEnemy[]): StageEnemy[] =>
  soldiers.map(soldier =>
    soldier.location === midst ? { ...soldier, monsterRefId: heroNamed(name).refId } : soldier,
  );
