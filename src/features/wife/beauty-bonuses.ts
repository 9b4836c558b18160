import type { CmdMaidVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { BonusSources } from '#app/utils/attributes/fight-power-bonuses';

type FindRows = BonusSources['rows'];

/** Attributes from a beauty's level, experience and grade. */
export function attributesOfLevel({ level, exp, grade }: CmdMaidVO, rows: FindRows): AttributeEffect[] {
  const [reached] = rows('maidLevelRef', { level });
  const [given] = rows('maidGradeRef', { grade });
  const growth = (reached?.oneExpEffect ?? []).map(effect => attributeAt(effect, exp));
  return [...(reached?.levelEffect ?? []), ...growth, ...(given?.effect ?? [])];
}

/** Attributes from a beauty's stars. */
export function attributesOfStars({ star }: Pick<CmdMaidVO, 'star'>, rows: FindRows): AttributeEffect[] {
  return rows('maidStarRef', {}).flatMap(row => (row.star <= star ? row.effect : []));
}

/** An attribute for an amount of experience. The tables hold values per 10,000 points. */
export function attributeAt(
  { type, incValue = 0, addValue = 0 }: AttributeEffect,
  experience: number,
): Required<AttributeEffect> {
  const share = experience / 10_000;
  return { type, incValue: incValue * share, addValue: addValue * share };
}
