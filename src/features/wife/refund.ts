import type { CmdMaidVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

/** From this level of the player on a beauty can begin anew. */
export const resetLevel = 80;

/** What has been spent on a beauty is read from these. */
interface PriceTables {
  levels: readonly RefRow<'maidLevelRef'>[];
  grades: readonly RefRow<'maidGradeRef'>[];
  stars: readonly RefRow<'maidStarRef'>[];
  /** Only those of her own. */
  skills: readonly RefRow<'maidSkillRef'>[];
  /** How many thousandths of what walks have cost come back. */
  ratio: number;
}

/** What comes back when a beauty begins anew: a part of what her walks have cost, and all that she was given. */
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

/** What all walks have cost that led her to where she is. */
function walksOf({ level, exp }: Pick<CmdMaidVO, 'level' | 'exp'>, levels: PriceTables['levels']): Goods[] {
  const costs: Goods[] = [];
  let reached = 0;
  let gathered = 0;
  while (reached < level || (reached === level && gathered < exp)) {
    const next = levels.find(row => row.level === reached + 1);
    // Without experience to gain this would never end.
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

/** Each kind of goods once, in the order in which they first appear. */
function summed(goods: readonly Goods[]): Goods[] {
  const sums = new Map<number, number>();
  for (const { refId, number } of goods) sums.set(refId, (sums.get(refId) ?? 0) + number);
  return [...sums].map(([refId, number]) => ({ refId, number }));
}
