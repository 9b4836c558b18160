import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';

/** Returns the attributes gained by experience since the last level. */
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
