import type { AttributeEffect } from '#app/ref/row-shapes';

export type AttributeSum = Required<AttributeEffect>;

/** Adds up effects by attribute, in the order in which the attributes first appear. */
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
