import { AttributeType } from '#app/enum/fight';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { activeId, attackId, passiveId, skillIds } from './hero-skills';
import { skillForms } from './skill-forms';
import { activeSkill, joined, skillRows } from './skill-rows';

type Monster = Pick<RefRow<'monsterRef'>, 'refId' | 'name' | 'camp' | 'type'>;

/** A row for somebody who only fights against players. */
export function monsterRow(
  row: Monster & Pick<RefRow<'monsterRef'>, 'skill'>,
  [life, attack, defence, speed]: readonly number[],
): RefRow<'monsterRef'> {
  return {
    ...row,
    desc: '',
    initialStar: 1,
    icon: `武将_头像_${row.name}`,
    bustUrl: `武将_半身像_${row.name}`,
    cardUrl: `武将_立绘_${row.name}`,
    backUrl: `武将_卡牌背景_${row.name}`,
    bone: { name: row.name, x: 0, y: 0 },
    level: 1,
    baseEffect: [
      { type: AttributeType.maxHp, incValue: life },
      { type: AttributeType.atk, incValue: attack },
      { type: AttributeType.def, incValue: defence },
      { type: AttributeType.speed, incValue: speed },
      { type: AttributeType.hitRate, incValue: 10_000 },
      { type: AttributeType.critDamage, incValue: 15_000 },
      { type: AttributeType.critRate, incValue: 300 },
    ],
  };
}

export const monsterScale = (id: number, name: string): RefRow<'monsterScaleRef'> => ({
  id,
  name,
  aniUrl: `soldierAni_${name}`,
  scale: 1,
});

interface Leader extends Monster {
  /** The skill that his men wait for. */
  skill: string;
  form: keyof typeof skillForms;
  /** Life, attack, defence and speed at first. */
  strength: readonly number[];
}

/** The rows of those who lead soldiers against players: who they are, how they look and what they can do. */
export function leaderRows(leaders: readonly Leader[]) {
  return {
    monsterRef: leaders.map(({ refId, name, camp, type, strength }) => {
      const skill = [[attackId(0, type)], skillIds(activeId(refId)), skillIds(passiveId(type, 2))];
      return monsterRow({ refId, name, camp, type, skill }, strength);
    }),
    monsterScaleRef: leaders.map(({ refId, name }) => monsterScale(refId, name)),
    ...joined(
      leaders.map(({ refId, skill, form }) =>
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
