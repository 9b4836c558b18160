import { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { Tables } from '#app/ref/ref-rows';
import { effectsOf, enemyLooks, monsterScale, ownSkillRows, type Skilled, skillsOf } from './monster-rows';

/** The life of those whom no team can kill: it is about how much harm is done before it falls itself. */
export const endlessLife = 2_000_000_000;

/** Each fills the half of the battlefield that he has for himself. */
const scale = 2.1;

interface Boss extends Skilled {
  /** In `ornamentRef`: his large figure. */
  figure: number;
  name: string;
  /** Whose body he has. */
  body: string;
  /** Life, attack, defence and speed. */
  strength: readonly number[];
}

/** The large figure of a boss. No player can appear as one. */
export function bossFigure({ figure, name, body }: Pick<Boss, 'figure' | 'name' | 'body'>) {
  return { refId: figure, type: ORNAMENT_TYPE.style, name, icon: body, desc: '' };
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
      baseEffect: effectsOf(boss.strength),
      skill: skillsOf(boss),
    })),
    monsterScaleRef: bosses.map(({ refId, name, body }) => monsterScale(refId, name, { body, scale })),

    ornamentRef: bosses.map(bossFigure),

    ...ownSkillRows(bosses),
  } satisfies Tables;
}
