/*
 * Computes the cost and attribute rows for raising beasts: levels, skills, refining and souls. The
 * helper formulas feed one another: pills times uses gives the experience of a level, and that
 * experience divides the next level's attributes into growth per point. Each table ends in a row
 * with an empty cost, because a row's cost pays for leaving its level.
 */
import { AttributeType } from '#app/enum/fight';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { beastLevel, beastStones, soulStones } from './shared/pet-goods';

const { gold } = Currency;
const { beastPill, beastBook } = Item;

const { atk, maxHp, def, speed, critRate } = AttributeType;

/**
 * Also sets the length of the soul table: soulsAt(100) is 50, so it has rows 0 to 50.
 */
const highestLevel = 100;
const highestRefining = 30;
const skillLevels = 10;
/** Maximum soul level: one more for every two levels. */
const soulsAt = (level: number) => Math.ceil(level / 2);

/**
 * Pills for one use, not for the whole level: level 30 takes 14 at a time and timesFor gives 7
 * uses, so experienceFor yields 98.
 */
const pillsFor = (level: number) => 4 + Math.floor(level / 3);
/** Number of times that the pills of a level must be used for the next one. */
const timesFor = (level: number) => Math.min(4 + Math.floor(level / 10), 10);
const experienceFor = (level: number) => pillsFor(level) * timesFor(level);

/** Attributes that a level adds. */
const giftOf = (level: number): AttributeEffect[] => [
  { type: atk, incValue: 12 + Math.floor(level / 2) },
  { type: maxHp, incValue: 110 + level * 5 },
  { type: def, incValue: 5 + Math.floor(level / 5) },
  { type: speed, incValue: level % 5 === 1 ? 2 : 0 },
];

/** Attributes per point of experience, in ten-thousandths. A full bar equals the next level's attributes. */
const growthTowards = (level: number): AttributeEffect[] =>
  giftOf(level).map(({ type, incValue = 0 }) => ({
    type,
    incValue: Math.floor((incValue * 10_000) / experienceFor(level - 1)),
  }));

/**
 * Refining steps through this list in order and then starts again: levels 1 and 5 give atk, level
 * 4 gives critRate. Level 0 gives nothing. Reordering or adding entries changes what existing
 * refining levels grant.
 */
const refinings: AttributeEffect[] = [
  { type: atk, incValue: 30, addValue: 50 },
  { type: maxHp, incValue: 300, addValue: 50 },
  { type: def, incValue: 15 },
  { type: critRate, incValue: 50 },
];

export default {
  magicCubeLevelRef: numbers(1, highestLevel).map(level => {
    // growthTowards(level + 1) would describe level 101 here, which has no row, so cost and growth
    // stay empty.
    const isHighest = level === highestLevel;
    return {
      level,
      playerLevel: Math.max(level, beastLevel),
      cost: isHighest
        ? []
        : [goods(beastPill, pillsFor(level)), goods(gold, rounded(800 + 60 * level ** 1.4))],
      expCost: experienceFor(level),
      basicEffect: giftOf(level),
      oneExpGrowth: isHighest ? [] : growthTowards(level + 1),
      magicCubeTimes: soulsAt(level),
    };
  }),

  magicCubeSkillRef: numbers(1, skillLevels).map(level => ({
    level,
    needLevel: level * 8,
    cost:
      level === skillLevels
        ? []
        : [goods(beastBook, 10 * level), goods(gold, rounded(15_000 * level ** 1.5))],
  })),

  magicCubeRefineRef: numbers(0, highestRefining).map(level => ({
    level,
    magicCubeLevel: level * 3,
    cost:
      level === highestRefining ? [] : [goods(beastStones, 5 + level * 2), goods(gold, 10_000 * (level + 1))],
    refineEffect: level ? [refinings[(level - 1) % refinings.length]] : [],
  })),

  magicCubeSoulRef: numbers(0, soulsAt(highestLevel)).map(level => ({
    level,
    cost: level === soulsAt(highestLevel) ? [] : [goods(soulStones, 1)],
    effect: [
      { type: atk, incValue: 20 },
      { type: maxHp, incValue: 200 },
      { type: def, incValue: 8 },
    ],
  })),
} satisfies Tables;
