import { AttributeType } from '#app/enum/fight';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers } from './curves';
import type { SkillForm } from './skill-forms';

export const commonAttack = 0;
export const passiveSkill = 1;
export const activeSkill = 2;

interface Skill extends Partial<SkillForm> {
  /** Its levels have this id and those after it. */
  firstId: number;
  name: string;
  skillType: number;
  text: string;
  icon?: string;
  levels?: number;
  /** The attribute that a passive skill raises. */
  raises?: AttributeType;
}

export type SkillRows = {
  skillRef: RefRow<'skillRef'>[];
  skillEffectRef: RefRow<'skillEffectRef'>[];
};

/** Each level adds a tenth. Small percentages have a decimal, so that every level is worth something. */
function grownTo(percentage: number, level: number): number {
  const tenths = Math.round(percentage * (9 + level));
  return percentage < 20 ? tenths / 10 : Math.round(tenths / 10);
}

/** Amounts are raised by a part of themselves. All other attributes are percentages. */
const amounts = [AttributeType.atk, AttributeType.maxHp, AttributeType.def, AttributeType.speed];

const raise = (type: AttributeType, hundredths: number): AttributeEffect =>
  amounts.includes(type) ? { type, addValue: hundredths } : { type, incValue: hundredths };

/** The rows of one skill at all its levels, with their effects. */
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
