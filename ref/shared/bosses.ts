import { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { activeId, attackId, passiveId, skillIds } from './hero-skills';
import { skillForms } from './skill-forms';
import { activeSkill, joined, skillRows } from './skill-rows';

export interface Boss {
  /** In `monsterRef`. */
  refId: number;
  /** In `ornamentRef`: his large figure. */
  figure: number;
  name: string;
  /** Whose body he has. */
  body: string;
  type: number;
  skill: string;
  form: keyof typeof skillForms;
  strength: AttributeEffect[];
}

/** The rows of those who fight alone against whole teams: who they are, how they look and what they can do. */
export function bossRows(bosses: readonly Boss[]) {
  return {
    monsterRef: bosses.map(({ refId, name, body, type, strength }) => ({
      refId,
      name,
      desc: '',
      camp: 5,
      type,
      initialStar: 1,
      icon: `武将_头像_${body}`,
      bustUrl: `武将_半身像_${body}`,
      cardUrl: `武将_立绘_${body}`,
      backUrl: `武将_卡牌背景_${body}`,
      level: 1,
      baseEffect: strength,
      skill: [[attackId(0, type)], skillIds(activeId(refId)), skillIds(passiveId(type, 2))],
    })),

    monsterScaleRef: bosses.map(({ refId, name, body }) => ({
      id: refId,
      name,
      aniUrl: `soldierAni_${body}`,
      scale: 1,
    })),

    // No player can appear as one of them.
    ornamentRef: bosses.map(({ figure, name, body }) => ({
      refId: figure,
      type: ORNAMENT_TYPE.style,
      name,
      icon: body,
      desc: '',
    })),

    ...joined(
      bosses.map(({ refId, skill, form }) =>
        skillRows({
          ...skillForms[form],
          firstId: activeId(refId),
          name: skill,
          skillType: activeSkill,
        }),
      ),
    ),
  } satisfies Tables;
}
