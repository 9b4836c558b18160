/*
 * Turns one list of illusions into three tables: the illusions, their activation tasks and twenty
 * levels for each. An illusion with wishes is activated by tasks; the others have an exp amount
 * and, in some cases, a function to obtain them from. Both taskIds and tasksOf receive the same
 * refId and wishes, which ties the task list of an illusion to its task rows.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { illusionStones, shapeJades } from './shared/pet-goods';
import {
  beastHead,
  draws,
  heroesOfLevel,
  heroesOfStar,
  incomes,
  quickFights,
  stages,
  taskIds,
  tasksOf,
  type Wish,
} from './shared/pet-wishes';

const { gold } = Currency;

const { atk, maxHp, def, speed, critRate } = AttributeType;
/**
 * The last level has an empty cost, as nothing follows it. Leaving level 1 takes 6 shapeJades, and
 * leaving level 19 takes 42.
 */
const highestIllusion = 20;

interface Illusion {
  refId: number;
  name: string;
  tips: string;
  /** Attributes per level. */
  gift: AttributeEffect[];
  /**
   * Decides activeType: 1 if present, otherwise 2. Even an empty array counts as present, so leave
   * the field out for an illusion without tasks.
   */
  wishes?: Wish[];
  /**
   * Written as 0 if absent. In the list below, the entries without wishes are the ones that set
   * it.
   */
  exp?: number;
  /**
   * Set for a temporary illusion, otherwise undefined in the row.
   */
  days?: number;
  /** Function that gives its fragments or a temporary copy. */
  from?: eCARD_FUNCTION_TYPE;
}

/**
 * A refId keys the illusion, its levels and its tasks, so it must be unique and stay apart from
 * the beasts' ids in pet.ts, which has tasks in a table of the same name.
 */
const illusions: Illusion[] = [
  {
    refId: 1100101,
    name: '白泽',
    tips: '通万物之情，见则明主出',
    gift: [
      { type: atk, incValue: 36 },
      { type: def, incValue: 14 },
    ],
    wishes: [
      stages(45, goods(shapeJades, 20)),
      heroesOfStar(5, 5, goods(shapeJades, 10)),
      draws(50, goods(illusionStones, 20)),
      quickFights(15, goods(shapeJades, 10)),
    ],
  },
  {
    refId: 1100102,
    name: '穷奇',
    tips: '状如白虎而有翼，逐妖驱疫',
    gift: [
      { type: atk, incValue: 44 },
      { type: critRate, incValue: 20 },
    ],
    exp: 500,
    from: eCARD_FUNCTION_TYPE.SHENSHOUFUBEN,
  },
  {
    refId: 1100103,
    name: '凤凰',
    tips: '非梧桐不栖，见则天下安宁',
    gift: [
      { type: maxHp, incValue: 420 },
      { type: atk, incValue: 22 },
    ],
    wishes: [
      stages(58, goods(shapeJades, 30)),
      heroesOfLevel(50, 5, goods(shapeJades, 20)),
      draws(100, goods(illusionStones, 40)),
      incomes(50, goods(shapeJades, 20)),
    ],
  },
  {
    refId: 1100104,
    name: '应龙',
    tips: '千年龙生双翼，蓄水行云',
    gift: [
      { type: maxHp, incValue: 380 },
      { type: speed, incValue: 2 },
    ],
    exp: 1200,
    from: eCARD_FUNCTION_TYPE.SHENSHOUFUBEN,
  },
  // These two also have events of their own.
  {
    refId: 1100106,
    name: '辟邪',
    tips: '一角当关，诸邪退避',
    gift: [
      { type: atk, incValue: 48 },
      { type: def, incValue: 20 },
    ],
    exp: 3000,
  },
  {
    refId: 1100107,
    name: '火麒麟',
    tips: '生于火山之心，踏处烈焰自开',
    gift: [
      { type: atk, incValue: 52 },
      { type: maxHp, incValue: 260 },
    ],
    exp: 3000,
  },
  {
    refId: 1100105,
    name: '墨麒麟',
    tips: '踏墨云而来，七日后归山',
    gift: [
      { type: atk, addValue: 40 },
      { type: maxHp, addValue: 40 },
    ],
    exp: 200,
    days: 7,
    from: eCARD_FUNCTION_TYPE.mainShop,
  },
];

/**
 * The gift array goes unscaled into all twenty level rows of an illusion. Those rows share one
 * array object, so changing it through one row would change the others too.
 */
export default {
  magicCubeIllusionRef: illusions.map(({ refId, name, tips, wishes, exp = 0, days, from }) => ({
    refId,
    name,
    icon: beastHead(name),
    tips,
    activeType: wishes ? 1 : 2,
    activeTaskList: taskIds(refId, wishes),
    exp,
    days,
    obtainMethod: from && [from],
  })),

  magicCubeTaskRef: illusions.flatMap(({ refId, wishes }) => tasksOf(refId, wishes)),

  magicCubeIllusionLevelRef: illusions.flatMap(({ refId, gift }) =>
    numbers(1, highestIllusion).map(level => ({
      id: refId,
      level,
      basicEffect: gift,
      cost:
        level === highestIllusion
          ? []
          : [goods(shapeJades, 4 + level * 2), goods(gold, rounded(8000 * level ** 1.3))],
    })),
  ),
} satisfies Tables;
