import { AttributeType } from '#app/enum/fight';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { troopLook } from '#platform/look/figure/troops';
import { activeId, arrowAttack, attackId, passiveId, skillIds } from './hero-skills';
import { skillForms } from './skill-forms';
import { activeSkill, joined, type SkillRows, skillRows } from './skill-rows';

type Monster = Pick<RefRow<'monsterRef'>, 'refId' | 'name' | 'camp' | 'type'>;

/** A row for somebody who only fights against players. */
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

/** What makes an enemy strong: his life, attack, defence and speed. All hit and hurt alike. */
export const effectsOf = ([life, attack, defence, speed]: readonly number[]) => [
  { type: AttributeType.maxHp, incValue: life },
  { type: AttributeType.atk, incValue: attack },
  { type: AttributeType.def, incValue: defence },
  { type: AttributeType.speed, incValue: speed },
  { type: AttributeType.hitRate, incValue: 10_000 },
  { type: AttributeType.critDamage, incValue: 15_000 },
];

/** @param body - whose looks he has */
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

/** A fighter with a skill of his own. */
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

/** Leaders stand out among their men. */
const leaderScale = 1.3;

interface Leader extends Monster, Skilled {
  /** Life, attack, defence and speed at first. */
  strength: readonly number[];
}

/** The rows of those who lead soldiers against players: who they are, how they look and what they can do. */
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
