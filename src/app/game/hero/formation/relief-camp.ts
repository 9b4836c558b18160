import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';

/** Minimum stars to count for 魏, 蜀 or 吴, and to count for any camp. */
export const starsForCamps = 10;
const starsForAll = 13;
const lastKingdom = 3;

/** Returns whether a relief can count for a camp. */
export function canCountFor({ monsterRefId, star }: CmdMonsterVO, camp: number): boolean {
  if (camp === DI.ModelMgr.ModelHero.getCampById(monsterRefId)) return true;
  return star >= (camp > lastKingdom ? starsForAll : starsForCamps);
}

/** Returns the camp for which a relief counts: the wished one if he has enough stars, or else his own. */
export function campOfRelief(hero: CmdMonsterVO, wished: number): number {
  const own = hero.camp || DI.ModelMgr.ModelHero.getCampById(hero.monsterRefId);
  return wished && canCountFor(hero, wished) ? wished : own;
}
