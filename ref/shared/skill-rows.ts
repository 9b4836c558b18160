import { AttributeType } from '#app/enum/fight';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers } from './curves';
import type { SkillForm } from './skill-forms';

export const commonAttack = 0;
export const passiveSkill = 1;
export const activeSkill = 2;

interface Skill extends Partial<SkillForm> {
  /** Id of the first level. The others follow it. */
  firstId: number;
  name: string;
  skillType: number;
  text: string;
  icon?: string;
  levels?: number;
  /** Attribute that a passive skill raises. */
  raises?: AttributeType;
}

export type SkillRows = {
  skillRef: RefRow<'skillRef'>[];
  skillEffectRef: RefRow<'skillEffectRef'>[];
};

/**
 * The percentage at a level. Each level adds a tenth of the initial value. Small percentages have a decimal, so that
 * each level makes a difference.
 */
function grownTo(percentage: number, level: number): number {
  const tenths = Math.round(percentage * (9 + level));
  return percentage < 20 ? tenths / 10 : Math.round(tenths / 10);
}

/** Attributes with absolute values, which are raised by a percentage. All others are percentages themselves. */
const amounts = [AttributeType.atk, AttributeType.maxHp, AttributeType.def, AttributeType.speed];

const raise = (type: AttributeType, hundredths: number): AttributeEffect =>
  amounts.includes(type) ? { type, addValue: hundredths } : { type, incValue: hundredths };

/** Rows for all levels of a skill, with its effects. */
export function skillRows(skill: Skill): SkillRows {
  const { firstId, name, skillType, text, icon = `技能_${name}`, levels = 5 } = skill;
  const { percentage = 0, look, effects, raises } = skill;
  const rows: SkillRows = { skillRef: [], skillEffectRef: [] };
  for (const level of numbers(1, levels)) {
    const id = firstId + level - 1;
    const grown = grownTo(percentage, level);
    rows.skillRef.push({
      id,
      name,
      desc: text.replace('N/4', String(grown / 4)).replace('N', String(grown)),
      icon,
      level,
      skillType: [skillType],
      combat: skillType * 50 * level,
      propertyEffect: raises && [raise(raises, Math.round(grown * 100))],
      ...look,
    });
    for (const [number, effect] of (effects?.(Math.round(grown * 100), level) ?? []).entries()) {
      const plain = { type: 0, name, dec: '', skillType: [skillType] };
      rows.skillEffectRef.push({ id: id * 100 + number + 1, ...plain, ...effect });
    }
  }
  return rows;
}

export function joined(skills: readonly SkillRows[]): SkillRows {
  return {
    skillRef: skills.flatMap(({ skillRef }) => skillRef),
    skillEffectRef: skills.flatMap(({ skillEffectRef }) => skillEffectRef),
  };
}
