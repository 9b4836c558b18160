/*
 * Checks the helpers of `Utils` with fixed inputs: colours, merging, short numbers, weighted draws
 * and attributes of equipment. The draws depend on `Math.random`, so those cases replace it by set
 * fractions.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Utils } from './utils';

// Without this, the fixed fractions of the weighted draw would stay in place for later tests.
afterEach(() => vi.restoreAllMocks());

it('knows the colours of qualities, also above the highest', () => {
  expect([0, 1, 7, 9].map(Utils.getItemColor)).toEqual([undefined, '#ffffff', '#fec13f', '#fec13f']);
  expect([1, 5, 7].map(Utils.getSkillColor)).toEqual(['#18bc1c', '#ff4e4e', '#ff4e4e']);
  // Names of skills start at the second name of items, so skill level 1 is green, while quality 6
  // is the sixth name.
  expect([Utils.getItemColorName(6), Utils.getSkillColorName(1)]).toEqual(['红色', '绿色']);
});

it('merges equal goods', () => {
  const goods = [
    { refId: 1, number: 2, id: 1 },
    { refId: 2, number: 1 },
    { refId: 1, number: 3, id: 7 },
  ];
  // The sum 2 + 3 stays at the place of the first entry, but the `id` comes from the later one.
  expect(Utils.mergeGoods(goods)).toEqual([
    { refId: 1, number: 5, id: 7 },
    { refId: 2, number: 1 },
  ]);
});

it.each([
  [9999, '9999'],
  [10000, '1万'],
  [25000, '3万'],
])('writes %i as %s', (number, text) => {
  expect(Utils.changeNumberToStr(number)).toBe(text);
});

it('draws by weight', () => {
  const pairs = [
    ['a', 3],
    ['b', 0],
    ['c', 1],
  ] as const;
  // The weights add up to 4. 0.74 gives 2.96, which 'a' with 3 brings below zero; 0.76 gives 3.04,
  // which leaves 0.04 for 'c'.
  const draws = [0, 0.74, 0.76, 0.999].map(fraction => {
    vi.spyOn(Math, 'random').mockReturnValue(fraction);
    return Utils.randomWeight(pairs, true);
  });
  expect(draws).toEqual(['a', 'a', 'c', 'c']);
  // With a total of 0 nothing is drawn, and the result falls back to index 0.
  expect(Utils.randomWeight([['a', 0]])).toBe(0);
  // A draw of exactly 0 must still skip a weight of 0, hence the strict comparison with zero.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  expect(
    Utils.randomWeight(
      [
        ['never', 0],
        ['always', 1],
      ],
      true,
    ),
  ).toBe('always');
});

it('returns the attributes of equipment', () => {
  const none = { hp: 0, crit: 0, pAtkdamage: 0, def: 0, mAtkdamage: 0, pImmunity: 0, hit: 0, critDamage: 0 };
  const more = { mImmunity: 0, control: 0, resistControl: 0, treatment: 0, beTreated: 0 };
  // Zeros are dropped, and the order is that of `equipmentAttributes`, not of the object passed
  // in.
  expect(Utils.getEquipPros({ ...none, ...more, speed: 5, atk: 120 })).toEqual([
    { type: 3, value: 120, isPercent: false },
    { type: 22, value: 5, isPercent: false },
  ]);
  // 500 + 1000 ten-thousandths are 15 %, so 100 becomes 115, up to rounding errors.
  expect(Utils.getProOf(100, 3, 500, 1000)?.value).toBeCloseTo(115);
  expect(Utils.analysisDesignPro([3, 0, 250])).toEqual({ type: 3, value: 0.025, isPercent: true });
  // A flat amount above 0 wins, and the percentage is then ignored.
  expect(Utils.analysisDesignPro([3, 40, 250])).toEqual({ type: 3, value: 40, isPercent: false });
  expect(Utils.analysisDesignPro([])).toBeUndefined();
});
