/*
 * Generates the rows for five saints, each of whom strengthens one camp through prayer levels and
 * sublimation steps. Both tracks are computed from a few constants for every saint alike; only the
 * item that pays for sublimation differs. A saint's position in the list determines the camp, the
 * ids of that item and its ware, and the picture, so reordering the list changes them all.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { goods, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { daily, fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { atk, maxHp, def } = AttributeType;
const { gold, diamonds } = Currency;
const saintLevel = 48;
/**
 * The five ids after this one, 200481 to 200485, belong to the saints' powers and must stay free.
 */
const incense = 200_480;
const wayToShop = eCARD_FUNCTION_TYPE.mainShop;

/** One saint per camp, in the order of the camps. */
const saints = [
  { name: '文圣', story: '删诗定礼，有教无类，弟子三千传其道。' },
  { name: '武圣', story: '一诺千金，义薄云天，万军之中取上将首级。' },
  { name: '医圣', story: '遍尝百草，悬壶济世，活人不问贵贱。' },
  { name: '匠圣', story: '规矩方圆，云梯飞鸢，天下百工奉为祖师。' },
  { name: '星圣', story: '夜观天象，推演历法，一念而知兴亡。' },
].map((saint, at) => ({ ...saint, refId: at + 1, power: incense + 1 + at }));

// ---- Prayer

const highestLevel = 60;
/**
 * Scales both the need of a level and the gain of a prayer, so changing it leaves the number of
 * prayers per level as it is.
 */
const expOfPrayer = 10;
const giftOfPrayer = { atk: 5, maxHp: 50, def: 3 };

/**
 * Levels 1 to 6 take 5 prayers each, level 7 takes 6, and level 60 takes 14.
 */
const prayersOn = (level: number): number => 4 + Math.ceil(level / 6);
/**
 * Leaves out the level itself: for level 7 it sums six levels of 5 prayers, which makes 30.
 */
const prayersBefore = (level: number): number =>
  numbers(1, level - 1).reduce((sum, each) => sum + prayersOn(each), 0);

const gifts = (prayers: number) => [
  { type: atk, incValue: giftOfPrayer.atk * prayers },
  { type: maxHp, incValue: giftOfPrayer.maxHp * prayers },
  { type: def, incValue: giftOfPrayer.def * prayers },
];

// ---- Sublimation

const stepsOfLevel = 6;
const highestRank = 8 * stepsOfLevel;

/** Most steps add an amount of attack. The last one of each level adds a percentage to attack and HP. */
const giftsOfStep = (caste: number) => {
  // Step 0 must be sorted out before the remainder is tested, or it would count as the end of a
  // level and give the percentage. Steps 1 to 5 give 30 attack each, step 6 the percentage, step 7
  // gives 60 attack.
  const level = Math.floor(caste / stepsOfLevel);
  if (!caste) return [];
  if (caste % stepsOfLevel) return [{ type: atk, incValue: 30 * (level + 1) }];
  return [atk, maxHp].map(type => ({ type, addValue: 100 }));
};

/**
 * The basic effect counts one prayer more than the earlier levels took, so level 1 already gives 5
 * attack and level 7 gives 31 * 5 = 155.
 */
export default {
  saintRef: saints.map(({ refId, name, story }) => ({
    refId,
    camp: refId,
    name,
    bgImg: `altar/saint-${refId}`,
    story,
    openNeed: [goods(incense, 20)],
  })),

  saintLevelRef: saints.flatMap(({ refId }) =>
    numbers(1, highestLevel).map(level => ({
      refId,
      level,
      cost: [goods(incense, 1 + Math.ceil(level / 10)), goods(gold, 2000 * level)],
      needExp: expOfPrayer * prayersOn(level),
      rewardExp: expOfPrayer,
      basicEffect: gifts(1 + prayersBefore(level)),
      expBasicEffect: gifts(1),
    })),
  ),

  saintCasteRef: saints.flatMap(({ refId, power }) =>
    numbers(0, highestRank).map(caste => {
      const level = Math.floor(caste / stepsOfLevel);
      const isHighest = caste === highestRank;
      // The cost pays for leaving this step: step 0 has no effect yet but costs 5 powers and
      // 20,000 gold, while the highest step costs nothing.
      return {
        refId,
        caste,
        level,
        levelLimit: 3 + level * 7,
        cost: isHighest ? [] : [goods(power, 5 * (level + 1)), goods(gold, 20_000 * (level + 1))],
        effect: giftsOfStep(caste),
      };
    }),
  ),

  saintConfigRef: [
    { key: 'saintScale', value: 10 },
    { key: 'saintChangeItemRefId', value: saints.map(({ power }) => power) },
    { key: 'saintLevelResetting', value: [goods(diamonds, 200)] },
  ],

  itemRef_2: [
    item(incense, '檀香', 4, '供奉与祈福时焚之，圣人闻香而至。', {
      tips: '作用于:祭神',
      obtainMethod: [wayToShop],
    }),
    ...saints.map(({ name, power }) =>
      item(power, `${name}神力`, 5, `可使${name}升华，亦可转化为其他神力。`, {
        tips: '作用于:祭神',
        obtainMethod: [wayToShop],
      }),
    ),
  ],

  shopRef: [
    wareRow(itemShop, 361, diamonds, ['檀香', incense, 50, 150, daily(10), fromLevel(saintLevel)]),
    ...saints.map(({ name, power }, at) =>
      wareRow(itemShop, 362 + at, diamonds, [
        `${name}神力`,
        power,
        20,
        200,
        weekly(20),
        fromLevel(saintLevel),
      ]),
    ),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.jishenqifu,
      '祭神说明',
      '五大阵营各有一圣，供奉之后，该阵营的所有武将得其加成。',
      '祈福消耗檀香，提升祈福等级。',
      '祈福达到一定等级后，可用对应神力升华，每升一级另得百分比加成。',
      '祈福与升华均可重置，返还已消耗的材料；不同神力可按10:1互相转化。',
    ),
  ],
} satisfies Tables;
