/*
 * Uses the replacer of `JSON.stringify` to visit each nested value in the tables and list the
 * goods whose amount is fractional.
 */
import { expect, it } from 'vitest';
import type { Goods } from '#app/ref/row-shapes';

const tables = import.meta.glob('../../ref/*.ts', { eager: true, import: 'default' });

it('all prices and rewards in tables are integers', () => {
  const parts: Goods[] = [];
  JSON.stringify(tables, (_key, value: Goods | null) => {
    if (value?.refId && value.number % 1) parts.push(value);
    return value;
  });
  expect(parts).toEqual([]);
});
