import { AttributeType } from '#app/enum/fight';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { troopLook } from '#platform/look/figure/troops';
import { activeId, arrowAttack, attackId, passiveId, skillIds } from './hero-skills';
import { skillForms } from './skill-forms';
import { activeSkill, joined, type SkillRows, skillRows } from './skill-rows';

type Monster = Pick<RefRow<'monsterRef'>, 'refId' | 'name' | 'camp' | 'type'>;

/** A row of `monsterRef` for an enemy. */
export function monsterRow(
  row: Monster & Pick<RefRow<'monsterRef'>, 'skill'>,
  strength: readonly number[],
): RefRow<'monsterRef'> {
  return {
    ...row,
    ...enemyLooks(row.name),
    bone: { name: row.name, x: 0, y: 0 },
    baseEffect: [...effectsOf(strength), { type: AttributeType.critRate, incValue: 300 }],
  };
}

/** Attributes of an enemy: HP, attack, defence and speed, and the same hit rate and critical damage for all. */
export const effectsOf = ([life, attack, defence, speed]: readonly number[]) => [
  { type: AttributeType.maxHp, incValue: life },
  { type: AttributeType.atk, incValue: attack },
  { type: AttributeType.def, incValue: defence },
  { type: AttributeType.speed, incValue: speed },
  { type: AttributeType.hitRate, incValue: 10_000 },
  { type: AttributeType.critDamage, incValue: 15_000 },
];

/** @param body - name of the body to draw */
export const enemyLooks = (body: string) => ({
  desc: '',
  initialStar: 1,
  icon: `武将_头像_${body}`,
  bustUrl: `武将_半身像_${body}`,
  cardUrl: `武将_立绘_${body}`,
  backUrl: `武将_卡牌背景_${body}`,
  level: 1,
});

export const monsterScale = (
  id: number,
  name: string,
  { body = name, scale = 1 } = {},
): RefRow<'monsterScaleRef'> => ({ id, name, aniUrl: `soldierAni_${body}`, scale });

/** An enemy with a skill of its own. */
export interface Skilled {
  refId: number;
  name: string;
  type: number;
  skill: string;
  form: keyof typeof skillForms;
}

export const skillsOf = ({ refId, name, type }: Skilled): number[][] => [
  [troopLook(name)?.weapon === 'bow' ? arrowAttack : attackId(0, type)],
  skillIds(activeId(refId)),
  skillIds(passiveId(type, 2)),
];

export const ownSkillRows = (all: readonly Skilled[]): SkillRows =>
  joined(
    all.map(({ refId, skill, form }) =>
      skillRows({ ...skillForms[form], firstId: activeId(refId), name: skill, skillType: activeSkill }),
    ),
  );

/** Leaders are drawn larger than their soldiers. */
const leaderScale = 1.3;

interface Leader extends Monster, Skilled {
  /** Initial HP, attack, defence and speed. */
  strength: readonly number[];
}

/** Rows for enemy leaders: attributes, looks and skills. */
export function leaderRows(leaders: readonly Leader[], scale = leaderScale) {
  return {
    monsterRef: leaders.map(leader => {
      const { refId, name, camp, type, strength } = leader;
      return monsterRow({ refId, name, camp, type, skill: skillsOf(leader) }, strength);
    }),
    monsterScaleRef: leaders.map(({ refId, name }) => monsterScale(refId, name, { scale })),
    ...ownSkillRows(leaders),
  } satisfies Tables;
}
