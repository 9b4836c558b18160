/*
 * Checks horse attributes, power and skill effects against small mock tables, whose round numbers
 * let the expected values be worked out by hand. The same lookup function is passed to the
 * calculations that take one and mocked into the module that others import it from.
 */
import { expect, it, vi } from 'vitest';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { attributesOf, missingForOwnSkill, newHorse, powerOf, skillEffects } from './horse-attributes';
import { HorseNumbers } from './horse-numbers';

const [attack, critRate] = [3, 9];

/** Mock tables with simple numbers. */
const findRow = vi.hoisted(() => {
  const tables: Record<string, Record<number, object>> = {
    battleHorseRef: { 1: { quality: 6, skill: 10 } },
    battleHorseQualityRef: {
      6: {
        cultivateVal: 20,
        baseProp: [
          { type: 3, incValue: 100, addValue: 1000 },
          { type: 5, incValue: 0 },
        ],
        levelUpProp: [{ type: 3, incValue: 10 }],
        cultivateUpProp: [{ type: 3, incValue: 0.1 }],
        unlockExclusiveSkillCondition: { 4: 2 },
      },
    },
    skillRef: {
      10: {
        propertyEffect: [
          { type: 3, addValue: 500 },
          { type: 9, incValue: 300 },
        ],
      },
      11: {
        propertyEffect: [
          { type: 3, incValue: 7 },
          { type: 9, incValue: 200 },
        ],
      },
    },
    battleHorseAttachedSkillRef: { 21: { skill: 11, quality: 4 }, 22: { skill: 11, quality: 3 } },
    attributeRef: { 3: { fightPowerAdd: 2, fightPowerValue: 10 } },
  };
  // An unknown table or id gives `undefined`, which the calculations must cope with: only
  // attribute 3 has a power row, for example.
  return (table: string, id: number) => tables[table]?.[id] as never;
});
// Vitest moves this call above the imports, so the factory can only use a `findRow` that was made
// with `vi.hoisted`.
vi.mock('#app/utils/attributes/fight-power-utils', () => ({ findRow }));

const horseWith = (...skills: number[]) => ({
  refId: 1,
  level: 5,
  cultivation: 33,
  tlBattleHorseAttachedSkill: skills.map((refId, at) => ({ index: at + 1, refId })),
});

it('a new horse has the initial cultivation of its quality and only its exclusive skill', () => {
  // The base is 100 * 1.1 = 110, and level 1 adds 10 + 0.1 * 20 = 12. The exclusive skill's 5%
  // turns 122 into 128.1, rounded to 128. Attribute 5 is missing because its base is 0.
  expect(attributesOf(findRow, newHorse(findRow, 1))).toEqual([{ type: attack, value: 128 }]);
  // The row of the attribute gives (128 - 10) * 2 = 236.
  expect(powerOf(findRow, [{ type: attack, value: 128 }])).toBe(236);
});

it('the three calculations of an attribute round and weigh cultivation differently', () => {
  const numbers = new HorseNumbers();
  const horse = horseWith(21) as CmdBattleHorseVO;
  const [first, second]: [{ type: number; value: number }[], never[]] = [[], []];
  numbers.calculateBattleHorseAttr(1, first, horse);
  numbers.calculateBattleHorseAttr2(1, second, horse, 100);
  // 192 agrees with the formula of `attributesOf`: 110 + (10 + 0.1 * 33) * 5 = 176.5, times 1.05
  // is 185.325, rounded to 185, plus the fixed 7 of the learnt skill.
  expect([first, second, numbers.calculateBattleHorseAttr3(1, horse, attack)]).toEqual([
    [{ type: attack, value: 192 }],
    [{ type: attack, value: 178, addAttValue: 10 }],
    193,
  ]);
  // The horse has no base value for this attribute, so the skill's bonus of 200 isn't counted
  // here.
  expect(numbers.calculateBattleHorseAttr3(1, horse, critRate)).toBe(0);
});

// The exclusive skill needs two learnt skills of quality 4 or higher. Skill 22 has quality 3 and
// doesn't count, while 21 counts twice in the last case, which unlocks the exclusive skill and
// appends its 300.
it.each([
  [[21], { quality: 4, count: 2 }, [200]],
  [[21, 22], { quality: 4, count: 2 }, [200, 200]],
  [[21, 21], undefined, [200, 200, 300]],
])('with the skills %j the exclusive one still needs %j', (skills, missing, critRates) => {
  const horse = horseWith(...skills);
  expect(missingForOwnSkill(findRow, horse)).toEqual(missing);
  // The attack effects of the same skills are absent, because attack is an attribute that the
  // horse itself has.
  expect(skillEffects(findRow, horse)).toEqual(critRates.map(incValue => ({ type: critRate, incValue })));
});
