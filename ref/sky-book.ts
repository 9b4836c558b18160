/*
 * Builds the rows for a book that gains levels and steps, for its constellation with levels and
 * steps of its own, and for reading lost chapters to win stratagems. Constants at the top hold
 * ids, limits and lists indexed by step or level, and the default export maps them into rows once,
 * as the module loads. The ids of ink, star sand and essays run through the costs, the item rows
 * and the shop rows, so they must stay the same in all three. `satisfies Tables` checks the shape
 * of the result but keeps its narrower type.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { daily, fromLevel, itemShop, wareRow, weekly } from './shared/wares';
import { stratagemsOf } from './sky-book-stratagems';

const { atk, maxHp, def, speed, critRate, critDamage, damageAdd, damageDel } = AttributeType;
const { gold, diamonds } = Currency;
const wayToShop = eCARD_FUNCTION_TYPE.mainShop;
/**
 * Passed to `fromLevel` in every shop row below, so all these wares share one level requirement.
 */
const skyBookLevel = 37;

// ---- The book

const ink = 200_428;
/**
 * Steps count from 1 here but from 0 in the constellation, which is why the two use different
 * formulas for `maxLevel`.
 */
const steps = numbers(1, 8);
/** Levels that each step unlocks. */
const levelsOfStep = 10;
/**
 * Derived, so that the last level row matches the `maxLevel` of the last step: 8 steps of 10
 * levels give 80.
 */
const highestLevel = steps.length * levelsOfStep;
/**
 * One more place per step up to step 4, then no more: step 3 opens 3, step 8 still 4.
 */
const openPlaces = (step: number): number => Math.min(step, 4);

/** Attributes that the levels add in rotation. */
const gains: readonly AttributeEffect[] = [
  { type: atk, incValue: 80 },
  { type: maxHp, incValue: 640 },
  { type: def, incValue: 50 },
  { type: atk, incValue: 80 },
  { type: maxHp, incValue: 640 },
  { type: speed, incValue: 1 },
];
/**
 * Has to name every attribute type that occurs in `gains`; the config row `allAttrType` lists them
 * with zero values.
 */
const raised = [atk, maxHp, def, speed];

/**
 * Costs come from powers such as `100 * step ** 1.3`, which is about 246.2 at step 2, so each
 * amount goes through `rounded` before it enters a row.
 */
const price = (refId: number, number: number): Goods => ({ refId, number: rounded(number) });

// ---- The constellation

const starSand = 200_429;
const magicSteps = numbers(0, 5);
/**
 * Indexed directly by step, so it needs one entry for each of the steps 0 to 5.
 */
const magicPlaces = [1, 1, 2, 3, 3, 4];
/**
 * Must equal the `maxLevel` of the last magic step: (5 + 1) * 10 = 60.
 */
const highestMagic = 60;
/**
 * The order decides which effect grows first. Each level raises one of the four by 10, in turn:
 * level 1 gives 10, 0, 0, 0 and level 5 gives 20, 10, 10, 10.
 */
const magicEffects = [critRate, critDamage, damageAdd, damageDel];

// ---- Reading lost chapters

const chapters = [
  {
    quality: 3,
    refId: 200_420,
    name: '竹简残章',
    hours: 1,
    yields: [
      [3, 85],
      [4, 15],
    ],
  },
  {
    quality: 4,
    refId: 200_421,
    name: '帛书残章',
    hours: 3,
    yields: [
      [3, 20],
      [4, 65],
      [5, 15],
    ],
  },
  {
    quality: 5,
    refId: 200_422,
    name: '玉册残章',
    hours: 8,
    yields: [
      [4, 20],
      [5, 60],
      [6, 20],
    ],
  },
];
/**
 * The position sets the ids: `at + 1` in the speed-up rows and `185 + at` in the shop, so a new
 * entry belongs at the end. The field `price` hides the function `price` wherever it is
 * destructured under that name; the shop rows rename it to `each`.
 */
const incense = [
  { refId: 200_424, name: '明目香', quality: 3, points: 1800, price: 20 },
  { refId: 200_425, name: '凝神香', quality: 4, points: 7200, price: 70 },
  { refId: 200_426, name: '通玄香', quality: 5, points: 28_800, price: 240 },
];
const readingLevels = numbers(1, 6);
/**
 * Both lists are read with `level - 1`, so they need one entry per reading level. Level 3, for
 * example, takes VIP level 2 and a hero with 4 stars.
 */
const vipOfLevel = [0, 0, 2, 4, 6, 8];
const starOfReader = [3, 3, 4, 5, 5, 6];

// ---- Stars of stratagems

const essay = 200_427;

const reader = { tips: '作用于:天书鉴析', obtainMethod: [wayToShop] };
const growth = { tips: '作用于:天书', obtainMethod: [wayToShop] };

/**
 * The book leaves out `stepUpCost` on its last step, because spreading `false` adds nothing, while
 * the constellation has empty costs on row 0 instead. Effects rotate with `level % gains.length`,
 * so level 1 takes the second gain, 640 HP, and level 6 the first. The shop rows repeat the names
 * and ids of the chapters as literals, so a change in `chapters` must be made there too.
 */
export default {
  skyBookStepRef: steps.map(step => ({
    step,
    maxLevel: step * levelsOfStep,
    ployNum: openPlaces(step),
    ...(step < steps.length && {
      stepUpCost: [price(ink, 100 * step ** 1.3), price(gold, 400_000 * step)],
    }),
  })),

  skyBookLevelRef: numbers(1, highestLevel).map(level => ({
    level,
    levelUpCost: [price(ink, 8 + level ** 1.35), price(gold, 12_000 * level ** 1.2)],
    effect: [gains[level % gains.length]],
  })),

  skyBookMagicStepRef: magicSteps.map(step => ({
    step,
    maxLevel: (step + 1) * 10,
    ployNum: magicPlaces[step],
    stepUpCost: step ? [price(starSand, 80 * step ** 1.3), price(gold, 600_000 * step)] : [],
  })),

  skyBookMagicLevelRef: numbers(0, highestMagic).map(level => ({
    level,
    levelUpCost: level ? [price(starSand, 6 + level ** 1.3), price(gold, 20_000 * level ** 1.1)] : [],
    effect: magicEffects.map((type, at) => ({ type, incValue: 10 * Math.ceil(Math.max(level - at, 0) / 4) })),
    atk: 60 * level,
    hp: 480 * level,
  })),

  skyBookConfigRef: [
    { key: 'perRound', value: 4 },
    { key: 'allAttrType', value: raised.map(type => ({ type, incValue: 0, addValue: 0 })) },
  ],

  skyBookPloyAppreciateProbRef: chapters.map(({ quality, refId, hours, yields }) => ({
    quality,
    cost: [{ refId, number: 1 }],
    totalAppreciateNum: hours * 3600,
    pool: yields.flatMap(([of, weight]) => {
      // One yield entry stands for all stratagems of a quality, which then share its weight
      // equally.
      const ploys = stratagemsOf(of);
      // The factor 100 keeps precision when the share is rounded: a weight of 85 over 6 stratagems
      // gives 1417 each, 8502 in sum instead of 8500. An empty list adds no rows, so nothing is
      // divided by zero.
      return ploys.map(ploy => ({ refId: ploy, weight: Math.round((weight * 100) / ploys.length) }));
    }),
  })),

  skyBookPloyAppreciateSpeedRef: readingLevels.map(level => ({
    level,
    speed: level,
    vipLevel: vipOfLevel[level - 1],
    // Uses up a hero with this star.
    costMonster: { star: starOfReader[level - 1], number: 1, camp: 0 },
  })),

  skyBookPloyAppreciateSpeedUpRef: incense.map(({ refId, points, price }, at) => ({
    refId: at + 1,
    type: at + 1,
    points,
    itemCost: [{ refId, number: 1 }],
    treasureCost: [{ refId: diamonds, number: price }],
  })),

  skyBookPloyStarRef: numbers(3, 6).flatMap(quality =>
    numbers(1, 5).map(star => ({
      quality,
      star,
      cost: [price(essay, 10 * (quality - 2) * star ** 1.6), price(gold, 50_000 * (quality - 2) * star)],
    })),
  ),

  itemRef_2: [
    ...chapters.map(({ refId, name, quality, hours }) =>
      item(refId, name, quality, `研读${hours}小时左右，可得一道奇策。`, reader),
    ),
    ...incense.map(({ refId, name, quality, points }) =>
      item(refId, name, quality, `使用后，鉴析进度立即增加${points}点。`, reader),
    ),
    item(essay, '策论', 4, '奇策升星所用，分解奇策可得。', growth),
    item(ink, '灵墨', 4, '天书升级、进阶所用。', growth),
    item(starSand, '星砂', 5, '天书附魔所用。', growth),
  ],

  shopRef: [
    wareRow(itemShop, 174, diamonds, ['灵墨', ink, 50, 100, daily(5), fromLevel(skyBookLevel)]),
    wareRow(itemShop, 175, diamonds, ['星砂', starSand, 50, 150, daily(5), fromLevel(skyBookLevel)]),
    wareRow(itemShop, 176, diamonds, ['策论', essay, 20, 100, daily(5), fromLevel(skyBookLevel)]),
    wareRow(itemShop, 177, diamonds, ['竹简残章', 200_420, 1, 60, daily(5), fromLevel(skyBookLevel)]),
    wareRow(itemShop, 178, diamonds, ['帛书残章', 200_421, 1, 200, weekly(10), fromLevel(skyBookLevel)]),
    wareRow(itemShop, 179, diamonds, ['玉册残章', 200_422, 1, 600, weekly(5), fromLevel(skyBookLevel)]),
    ...incense.map(({ refId, name, price: each }, at) =>
      wareRow(itemShop, 185 + at, diamonds, [name, refId, 1, each, daily(20), fromLevel(skyBookLevel)]),
    ),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.canzhangjianxi,
      '残章鉴析',
      '将残章放入孔位研读，完成后可得一道奇策。残章越珍贵，奇策越好。',
      '燃香可加快研读，提升鉴析等级可提高速度。',
    ),
    helpText(
      NormalInfoType.tianshu,
      '天书',
      '天书升级可提升全体武将的属性，进阶后开放更多奇策孔位。',
      '装配的奇策会在战斗中轮流施展。',
    ),
    helpText(
      NormalInfoType.tianshufumo,
      '天书附魔',
      '附魔升级可提升全体武将的属性，进阶后开放更多星位。',
      '星位中的奇策不参与战斗，但会提升全体武将的属性。',
    ),
  ],
} satisfies Tables;
