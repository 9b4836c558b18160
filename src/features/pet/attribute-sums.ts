import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';

export type AttributeSum = Required<AttributeEffect>;

/** What effects come to by attribute, in the order in which the attributes first appear. */
export function sumsOf(effects: readonly AttributeEffect[]): AttributeSum[] {
  const sums = new Map<number, AttributeSum>();
  for (const { type, incValue = 0, addValue = 0 } of effects) {
    const sum = sums.get(type) ?? { type, incValue: 0, addValue: 0 };
    sum.incValue += incValue;
    sum.addValue += addValue;
    sums.set(type, sum);
  }
  return [...sums.values()];
}

/** What a beast has grown on the way to its next level. */
export function growthWithin(
  level: RefRow<'magicCubeLevelRef'> | undefined,
  currExp: number,
): AttributeEffect[] {
  return (level?.oneExpGrowth ?? []).map(({ type, incValue = 0, addValue = 0 }) =>
    addValue > 0
      ? { type, addValue: Math.floor((addValue / 10_000) * currExp) }
      : { type, incValue: Math.floor((incValue / 10_000) * currExp) },
  );
}
