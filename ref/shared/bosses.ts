import { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { enemyLooks, monsterScale, ownSkillRows, type Skilled, skillsOf } from './monster-rows';

export interface Boss extends Skilled {
  /** In `ornamentRef`: his large figure. */
  figure: number;
  name: string;
  /** Whose body he has. */
  body: string;
  strength: AttributeEffect[];
}

/** The rows of those who fight alone against whole teams: who they are, how they look and what they can do. */
export function bossRows(bosses: readonly Boss[]) {
  return {
    monsterRef: bosses.map(boss => ({
      ...enemyLooks(boss.body),
      refId: boss.refId,
      name: boss.name,
      camp: 5,
      type: boss.type,
      baseEffect: boss.strength,
      skill: skillsOf(boss),
    })),
    monsterScaleRef: bosses.map(({ refId, name, body }) => monsterScale(refId, name, body)),

    // No player can appear as one of them.
    ornamentRef: bosses.map(({ figure, name, body }) => ({
      refId: figure,
      type: ORNAMENT_TYPE.style,
      name,
      icon: body,
      desc: '',
    })),

    ...ownSkillRows(bosses),
  } satisfies Tables;
}
