import { DI } from '#app/controller/di';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

interface SeatSkill {
  /** Index among the skills of the hero. */
  index: number;
  skillId: number;
  lv: number;
}

/** Values in the column `skillType`. */
const [passive, active] = [1, 2];

/** Lists the active and the passive skills of a seat's hero. A tap on a skill shows its details. */
export function showSeatSkills(com: Component, monsterRefId: number, owner: AnyProxy): void {
  const skills = skillsOf(monsterRefId);
  const typesOf = ({ skillId }: SeatSkill) => DI.Ref.RefMgrskillRef.getRef('id', skillId)?.skillType ?? [];
  const isPassive = (skill: SeatSkill) => typesOf(skill).includes(passive);
  const isActive = (skill: SeatSkill) => !isPassive(skill) && typesOf(skill).includes(active);
  const show = (_index: number, row: Component, skill: SeatSkill) => {
    const icon = row.tm('com_skill', ViewSkilltem);
    icon.updateByRefId(skill.skillId, skill.lv);
    icon.setClick(() => owner.addPanel(HeroSkillInfo, skill));
  };
  for (const [name, isShown] of [
    ['list_ active', isActive],
    ['list_ passive', isPassive],
  ] as const) {
    const list = com.tm(name, List);
    list.init(undefined, show);
    list.update(skills.filter(isShown));
  }
}

/** Returns the skills of a hero with the initial number of stars. */
function skillsOf(monsterRefId: number): SeatSkill[] {
  const hero = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId);
  const levels = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', hero?.initialStar);
  return (hero?.skill ?? []).flatMap((ids, index) => {
    const lv = levels?.skillLevel[index] ?? 1;
    const skillId = ids[lv - 1];
    return skillId ? { index, skillId, lv } : [];
  });
}
