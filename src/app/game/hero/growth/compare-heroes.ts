import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FightPowerUtils } from '#app/utils/attributes/fight-power-utils';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';

/** The fields that determine a hero's skills. They may describe a future state. */
export type HeroState = Pick<CmdMonsterVO, 'monsterRefId' | 'star' | 'caste'>;

export interface SkillChange {
  skillRefId: number;
  level: number;
  /** Index of the skill. Index 0 is the basic attack. */
  index: number;
}

/** Returns attack, HP, defence and speed of a hero without gear, with their icons. */
export function getMonsterPro4(
  monsterRefId: number,
  level: number,
  star: number,
  caste: number,
): { value: number; icon: string }[] {
  const { getMonsterAttack, getMonsterHp, getMonsterDef, getMonsterSpeed } = FightPowerUtils;
  const attributes = [
    [AttributeType.atk, getMonsterAttack],
    [AttributeType.maxHp, getMonsterHp],
    [AttributeType.def, getMonsterDef],
    [AttributeType.speed, getMonsterSpeed],
  ] as const;
  return attributes
    .map(([type, attribute]) => ({
      value: attribute(monsterRefId, level, star, caste),
      icon: GameConsts.getAttrIcon(type),
    }))
    .filter(({ value }) => value !== -1);
}

/** Returns the skills that are new or have another level in the later state. */
export function getSkillChange(before: HeroState, after: HeroState): SkillChange[] {
  const [old, current] = [skillsOf(before), skillsOf(after)];
  FW.Log.log('技能', old, current);
  return current.filter(({ skillRefId, level }) => {
    return !old.some(known => known.skillRefId === skillRefId && known.level === level);
  });
}

/**
 * Returns a hero's skills. His rank unlocks them, and his stars determine their levels. Each level has an id of its
 * own.
 */
function skillsOf({ monsterRefId, star, caste }: HeroState): SkillChange[] {
  const { Ref } = DI;
  const rank = Ref.RefMgrmonsterRankRef.getRef(['monsterRefId', 'rankRefId'], monsterRefId, caste);
  const levels = Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star)?.skillLevel ?? [];
  const skills = Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.skill ?? [];
  return skills.slice(0, rank?.openSkill ?? 0).map((ids, index) => {
    const level = levels[index] ?? 1;
    return { skillRefId: ids[level - 1] ?? ids[0], level, index };
  });
}
