import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FightPowerUtils } from '#app/utils/attributes/fight-power-utils';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';

/** A hero in some state, as he is or as he would be. */
export type HeroState = Pick<CmdMonsterVO, 'monsterRefId' | 'star' | 'caste'>;

export interface SkillChange {
  skillRefId: number;
  level: number;
  /** Which of his skills it is; 0 is the common attack. */
  index: number;
}

/** Attack, life, defence and speed of a hero without gear, each with its icon. */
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

/** The skills that a hero has in a later state and did not have before, at least not at this level. */
export function getSkillChange(before: HeroState, after: HeroState): SkillChange[] {
  const [old, current] = [skillsOf(before), skillsOf(after)];
  FW.Log.log('技能', old, current);
  return current.filter(({ skillRefId, level }) => {
    return !old.some(known => known.skillRefId === skillRefId && known.level === level);
  });
}

/** A hero's skills, which his rank opens, and whose levels his stars set. A skill has an id of its own at each level. */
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
