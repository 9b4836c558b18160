/*
 * Checks how `GameConsts` formats, names and splits attributes and converts paid amounts. The
 * tables are loaded once before the cases, which then refer to attributes by number.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { Ref } from '#app/ref/ref';
import { GameConsts } from './game-consts';

/** Attack, an amount, and the rate of critical hits, a percentage. */
const attack = 3;
const critical = 9;

// Returning the promise makes Vitest wait for the tables before the first case.
beforeAll(() => Ref.instance.initAsync());

describe('attributes', () => {
  // The attribute decides which field is the percentage, in hundredths of a percent: for 9,
  // `incValue` 1250 is 12.50% and `addValue` 3 stays 3; for 3 it is the reverse.
  it.each([
    [{ type: critical, incValue: 1250, addValue: 0 }, '12.50%'],
    [{ type: critical, incValue: 0, addValue: 3 }, '3'],
    [{ type: attack, incValue: 260 }, '260'],
    [{ type: attack, addValue: 250 }, '2.50%'],
    [{ type: attack, incValue: 260, addValue: 250 }, '2.50%260'],
    [{ type: attack, incValue: 0, addValue: 0 }, '0'],
    [undefined, '0'],
  ])('%o is written as %s', (effect, text) => {
    expect(GameConsts.getAttrValue(effect)).toBe(text);
  });

  it('have no zeros at the end in short form', () => {
    expect(GameConsts.getAttrValue({ type: critical, incValue: 1250 }, 2, true)).toBe('12.5%');
  });

  it('have a name and an icon even if the table lacks them', () => {
    expect([GameConsts.getAttrName(attack), GameConsts.getAttrName(999)]).toEqual(['攻击', '未知属性']);
    expect(GameConsts.getAttrIcon(999)).toBe(GameConsts.getAttrIcon(2));
    expect(GameConsts.getAttrIcon(attack)).toContain('攻击');
  });

  it('know whether they are a percentage', () => {
    expect(GameConsts.isPercent(undefined, critical)).toBe(true);
    expect(GameConsts.isPercent(undefined, attack)).toBe(false);
    expect(GameConsts.isPercent({ type: critical, addValue: 5 }, critical)).toBe(false);
    expect(GameConsts.isPercent({ type: attack, addValue: 5 }, attack)).toBe(true);
  });

  it('are split into two if they have both an amount and a percentage', () => {
    const plain = { type: 2, incValue: 7 };
    const both = { type: attack, addValue: 500, incValue: 300, maxIncValue: 900 };
    // Integer keys enumerate in ascending order, so 2 comes before 3 although it is written
    // second.
    const list = GameConsts.mergeAttrsToList({ 3: both, 2: plain });
    expect(list).toEqual([
      plain,
      { type: attack, addValue: 0, incValue: 300, maxAddValue: 0, maxIncValue: 900 },
      { type: attack, addValue: 500, incValue: 0, maxAddValue: undefined, maxIncValue: 0 },
    ]);
    // `toEqual` would accept a copy; an attribute that needs no split must stay the same object.
    expect(list[0]).toBe(plain);
  });
});

// Fractions are dropped, not rounded: without a rate, 6489 becomes 648.9 and shows as 648.
it.each([
  [6480, undefined, 648],
  [6489, undefined, 648],
  [5000, 0.001, 5],
])('shows %i paid at %f as %i', (amount, rate, shown) => {
  expect(GameConsts.changeGold(amount, rate)).toBe(shown);
});
