import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';

/** From so many stars on a hero can count for 魏, 蜀 or 吴, and from so many on for any camp. */
export const starsForCamps = 10;
const starsForAll = 13;
const lastKingdom = 3;

/** Whether a relief can count for a camp. */
export function canCountFor({ monsterRefId, star }: CmdMonsterVO, camp: number): boolean {
  if (camp === DI.ModelMgr.ModelHero.getCampById(monsterRefId)) return true;
  return star >= (camp > lastKingdom ? starsForAll : starsForCamps);
}

/** The camp that a relief counts for: the one that is wished for if he can, else his own. */
export function campOfRelief(hero: CmdMonsterVO, wished: number): number {
  const own = hero.camp || DI.ModelMgr.ModelHero.getCampById(hero.monsterRefId);
  return wished && canCountFor(hero, wished) ? wished : own;
}
