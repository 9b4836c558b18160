import { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { Tables } from '#app/ref/ref-rows';
import { effectsOf, enemyLooks, monsterScale, ownSkillRows, type Skilled, skillsOf } from './monster-rows';

/** HP of bosses that can't be defeated, because only the damage counts. */
export const endlessLife = 2_000_000_000;

/** Size of bosses, which fill half of the battlefield. */
const scale = 2.1;

interface Boss extends Skilled {
  /** Id of the boss's figure in `ornamentRef`. */
  figure: number;
  name: string;
  /** Name of the body to draw. */
  body: string;
  /** HP, attack, defence and speed. */
  strength: readonly number[];
}

/** The figure of a boss, which players can't wear. */
export function bossFigure({ figure, name, body }: Pick<Boss, 'figure' | 'name' | 'body'>) {
  return { refId: figure, type: ORNAMENT_TYPE.style, name, icon: body, desc: '' };
}

/** Rows for bosses who fight alone: attributes, looks and skills. */
export function bossRows(bosses: readonly Boss[]) {
  return {
    monsterRef: bosses.map(boss => ({
      ...enemyLooks(boss.body),
      refId: boss.refId,
      name: boss.name,
      camp: 5,
      type: boss.type,
      baseEffect: effectsOf(boss.strength),
      skill: skillsOf(boss),
    })),
    monsterScaleRef: bosses.map(({ refId, name, body }) => monsterScale(refId, name, { body, scale })),

    ornamentRef: bosses.map(bossFigure),

    ...ownSkillRows(bosses),
  } satisfies Tables;
}
