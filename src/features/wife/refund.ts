import type { CmdMaidVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

/** Player level from which beauties can be reset. */
export const resetLevel = 80;

/** Tables from which the refund of a reset is computed. */
interface PriceTables {
  levels: readonly RefRow<'maidLevelRef'>[];
  grades: readonly RefRow<'maidGradeRef'>[];
  stars: readonly RefRow<'maidStarRef'>[];
  /** Only the rows of this beauty. */
  skills: readonly RefRow<'maidSkillRef'>[];
  /** Part of the walks' costs that is refunded, in thousandths. */
  ratio: number;
}

/**
 * Returns the refund for resetting a beauty: part of what her walks cost, and everything spent on gifts, stars and
 * skills.
 */
export function refundOf(beauty: CmdMaidVO, { levels, grades, stars, skills, ratio }: PriceTables): Goods[] {
  const walks = summed(walksOf(beauty, levels)).map(({ refId, number }) => ({
    refId,
    number: Math.ceil((number * ratio) / 1000),
  }));
  return summed([
    ...walks,
    ...grades.flatMap(({ grade, cost }) => (grade <= beauty.grade ? cost : [])),
    ...skills.flatMap(({ skillLevel, cost }) => (skillLevel <= beauty.skillLevel ? cost : [])),
    ...stars.flatMap(({ star, cost }) => (star <= beauty.star ? cost : [])),
  ]);
}

/** Returns the costs of all walks up to her level and experience. */
function walksOf({ level, exp }: Pick<CmdMaidVO, 'level' | 'exp'>, levels: PriceTables['levels']): Goods[] {
  const costs: Goods[] = [];
  let reached = 0;
  let gathered = 0;
  while (reached < level || (reached === level && gathered < exp)) {
    const next = levels.find(row => row.level === reached + 1);
    // Avoids an endless loop.
    if (!next?.rewardExp) break;
    costs.push(...next.cost);
    gathered += next.rewardExp;
    if (gathered >= next.expNeed) {
      gathered -= next.expNeed;
      reached++;
    }
  }
  return costs;
}

/** Adds up goods with the same id. */
function summed(goods: readonly Goods[]): Goods[] {
  const sums = new Map<number, number>();
  for (const { refId, number } of goods) sums.set(refId, (sums.get(refId) ?? 0) + number);
  return [...sums].map(([refId, number]) => ({ refId, number }));
}
