import { HeroId } from '#app/enum/hero-id';
import { numbers } from './curves';

/** Classes of heroes. */
export const guard = 1;
export const fighter = 2;
export const strategist = 4;
export const mage = 5;

/** Heroes with arrows as basic attack. */
const archers = [HeroId.huangYueying, HeroId.sunShangxiang];
export const arrowAttack = 1003;

export const attackId = (hero: number, type: number): number =>
  archers.includes(hero) ? arrowAttack : 1000 + type;
export const activeId = (hero: number): number => (hero % 100_000) * 100 + 11;
export const passiveId = (type: number, slot: number): number => 1001 + type * 100 + slot * 10;

/** Ids of a skill's five levels. */
export function skillIds(firstId: number): number[] {
  return numbers(firstId, firstId + 4);
}

/** Levels of a hero's skill: stars unlock the first five, smelted equipment the others. */
export const heroSkillLevels = 10;

export function heroSkillIds(firstId: number): number[] {
  return numbers(firstId, firstId + heroSkillLevels - 1);
}
