/*
 * Computes the growth tables for levels, grades and stars from formulas. Each table starts with a
 * row 0 that costs nothing, and each later row holds the cost of reaching it. For levels, the
 * experience in a bar is worth a share of the next level's gain, so attributes rise evenly between
 * levels.
 */
import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { combs, flowers, pendants } from './shared/wife-goods';

const { gold } = Currency;

const { atk, maxHp, def, critRate } = AttributeType;

/**
 * Ends the level table and also marks the row that has no next level to grow towards.
 */
const highestLevel = 100;
const highestGrade = 60;
const highestStar = 15;

/** Experience per walk, and the number of walks to a level. */
const walkExperience = 10;
/**
 * Levels 1 to 9 take 2 walks, level 25 takes 4, and the cap of 10 is reached at level 80.
 */
const walksTo = (level: number) => Math.min(2 + Math.floor(level / 10), 10);
const experienceTo = (level: number) => walkExperience * walksTo(level);

/**
 * Level 10 gives 50 + 4 = 54 and level 100 gives 500 + 400 = 900.
 */
const attackAt = (level: number) => level * 5 + Math.floor(level ** 2 / 25);
const lifeAt = (level: number) => level * 50 + Math.floor(level ** 2 / 2.5);

/** Attributes per point of experience, in ten-thousandths. A full bar equals the next level's attributes. */
const effectPerExperience = (level: number, valueAt: (level: number) => number) =>
  Math.floor(((valueAt(level) - valueAt(level - 1)) * 10_000) / experienceTo(level));

/**
 * Stars cycle through these, so star 5 grants attack again like star 1.
 */
const starEffects: AttributeEffect[] = [
  { type: atk, addValue: 50 },
  { type: maxHp, addValue: 50 },
  { type: def, addValue: 50 },
  { type: critRate, incValue: 50 },
];

/**
 * The bonus per experience uses level + 1 because the bar leads there: at level 0 a point is worth
 * 5 * 10,000 / 20 = 2500 for attack. Rounding down keeps a full bar from exceeding the next level.
 */
export default {
  maidLevelRef: numbers(0, highestLevel).map(level => ({
    level,
    cost: level
      ? [goods(flowers, 2 + Math.floor(level / 10)), goods(gold, rounded(500 + 40 * level ** 1.4))]
      : [],
    expNeed: level ? experienceTo(level) : 0,
    rewardExp: level ? walkExperience : 0,
    levelEffect: [
      { type: atk, incValue: attackAt(level) },
      { type: maxHp, incValue: lifeAt(level) },
    ],
    oneExpEffect:
      level < highestLevel
        ? [
            { type: atk, incValue: effectPerExperience(level + 1, attackAt) },
            { type: maxHp, incValue: effectPerExperience(level + 1, lifeAt) },
          ]
        : [],
  })),

  maidGradeRef: numbers(0, highestGrade).map(grade => ({
    grade,
    cost: grade ? [goods(combs, 1)] : [],
    effect: grade
      ? [
          { type: def, incValue: grade * 4 },
          { type: maxHp, incValue: grade * 60 },
        ]
      : [],
  })),

  maidStarRef: numbers(0, highestStar).map(star => ({
    star,
    cost: star ? [goods(pendants, 3 + star * 2), goods(gold, 10_000 * star)] : [],
    effect: star ? [starEffects[(star - 1) % starEffects.length]] : [],
  })),
} satisfies Tables;
