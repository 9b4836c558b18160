/*
 * Decides whether a hero's equipment slots can be smelted to their next level. The hero must first
 * have enough stars and be in the main team; then a slot needs a row for the next level, a good
 * enough piece, heroes to consume and goods. The check for the whole hero also requires the
 * function to be open and stops at the first slot that is ready. The three flag functions can be
 * asked separately to learn which requirement fails.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdEquipmentVO, CmdMonsterVO } from '#app/generated/messages';
import { isInTeam } from '../teams/team-membership';
import { equipmentRow, equipmentTypes, freeEquipment } from './gear-readiness';
import { notReady, type Readiness, ready } from './readiness';
import { smeltRow, smeltSetting } from './smelt-rows';
import { needFilter } from './star-up-material';

/** Returns the smelting level of a slot; 0 if it hasn't started. */
export function getEquipeCastingLv({ equipmentCasting }: CmdMonsterVO, type: CmdEquipmentType): number {
  return equipmentCasting.find(slot => slot.type === type)?.level ?? 0;
}

/** Returns whether one of the hero's slots can be smelted. */
export function getHeroCanSmelt(hero: CmdMonsterVO): Readiness {
  if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ZHUANG_BEI_RONG_LIAN, false)) {
    return notReady('未开启');
  }
  // Asked here as well as for each slot, because `some` below keeps only yes or no and would lose
  // the reason.
  const refusal = refusalFor(hero);
  if (refusal) return notReady(refusal);
  const isReady = equipmentTypes.some(type => getHeroCanSmeltByType(hero, type).num > 0);
  return isReady ? ready() : notReady('不可熔炼');
}

/**
 * Doesn't test whether the function is open; only `getHeroCanSmelt` does.
 */
export function getHeroCanSmeltByType(hero: CmdMonsterVO, type: CmdEquipmentType): Readiness {
  const refusal = refusalFor(hero);
  if (refusal) return notReady(refusal);
  const slot = hero.equipmentCasting.find(casting => casting.type === type);
  // A missing slot starts with level 0, while a slot at level 0 goes on to 1.
  const next = slot ? slot.level + 1 : 0;
  // After unlocking, the level itself is the required star: a slot at level 2 needs a piece with 3
  // stars.
  const lowestStar = slot ? next : smeltSetting('unlockEquipmentStar');
  // The row must be tested first, as the check for heroes below answers true without one.
  const isReady =
    !!smeltRow(hero, type, next) &&
    getHeroCanSmeltEquipFlag(hero, type, smeltSetting('unlockEquipmentPrecious'), lowestStar) &&
    getHeroCanSmeltMonsterFlag(hero, type, next) &&
    getHeroCanSmeltCostFlag(hero, type, next);
  return isReady ? ready() : notReady('不可熔炼');
}

/**
 * An empty string means that nothing speaks against smelting.
 */
function refusalFor({ star, monsterUniqueId }: CmdMonsterVO): string {
  if (star < smeltSetting('unlockMonsterStar')) return '星级不够';
  const mainTeam = DI.ModelMgr.ModelHero.getBattleInfosByType(FormationType.main);
  return isInTeam(monsterUniqueId, mainTeam) ? '' : '没有上阵';
}

/** Returns whether the player has a good enough piece for the slot, either worn by this hero or free. */
export function getHeroCanSmeltEquipFlag(
  { equipments }: CmdMonsterVO,
  type: CmdEquipmentType,
  lowestPrecious: number,
  lowestStar: number,
): boolean {
  const isGoodEnough = (piece: CmdEquipmentVO) => {
    const row = equipmentRow(piece);
    return row?.type === type && (row.precious ?? 0) >= lowestPrecious && row.star >= lowestStar;
  };
  return equipments.some(isGoodEnough) || freeEquipment().some(isGoodEnough);
}

/** Returns whether there are enough heroes to consume. Includes heroes who are busy. */
export function getHeroCanSmeltMonsterFlag(
  hero: CmdMonsterVO,
  type: CmdEquipmentType,
  level: number,
): boolean {
  // Only the first entry of `stuff` counts.
  const [need] = smeltRow(hero, type, level)?.stuff ?? [];
  if (!need) return true;
  // The hero can't be consumed for his own slot, so a need of 2 takes two others.
  const others = DI.CacheMgr.getTlCmdHero()
    .filter(needFilter(need))
    .filter(({ monsterUniqueId }) => monsterUniqueId !== hero.monsterUniqueId);
  return others.length >= need.number;
}

export function getHeroCanSmeltCostFlag(hero: CmdMonsterVO, type: CmdEquipmentType, level: number): boolean {
  return DI.ModelMgr.ModelBag.checkGoodsEnough(smeltRow(hero, type, level)?.cost);
}
