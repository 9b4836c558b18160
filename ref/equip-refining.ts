/*
 * Generates the refining of four equipment slots up to level 15: costs, chances, effects, random
 * attributes, skills and the items involved. Slots are numbered from 1 in the order of `places`,
 * and tables such as `firstRolls` are read by that number minus one. Random attributes are linked
 * by `rollId` and skills by `refiningSkillId`, both based on list positions, so reordering `rolls`
 * or `skills` changes what an id means.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { smithyGoods } from './shared/equip-goods';
import { refiningSkillId } from './shared/gear-skills';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { atk, maxHp, def, speed, critRate, critDamage, damageAdd, damageDel } = AttributeType;
const { gold, diamonds } = Currency;
const { refiningStone, luckyCharm } = Item;
const refiningLevel = 50;
const refiningCopy = eCARD_FUNCTION_TYPE.jinglian_fuben;
/**
 * Of the five items sold below, these three come from the shared smithy goods, the stone and the
 * charm from `Item`.
 */
const { certain, guarding, washing } = smithyGoods;

/**
 * `successRates` and `stones` need an entry for each level up to this one; a higher value without
 * more entries would give NaN chances and undefined amounts.
 */
const highest = 15;
const places = ['兵刃', '将印', '甲胄', '腕镯'];
/**
 * Slots 1 to 4: weapon, seal, armour, bracelet.
 */
const types = places.map((_name, at) => at + 1);

/** Chance of success in percent, by level. */
const successRates = [100, 90, 80, 60, 50, 40, 30, 20, 20, 20, 10, 10, 10, 10, 10];
/**
 * Stones for each attempt, by level, the same for all four slots.
 */
const stones = [2, 3, 4, 5, 6, 8, 10, 12, 14, 16, 18, 20, 22, 24, 25];

/** Refining weapon and bracelet raises attack, the other slots HP. */
function baseEffect(type: number, level: number): AttributeEffect {
  // At level 1 this is 90, and at level 10 about 2015 before rounding. HP is six times the rounded
  // value, so both kinds of slot grow along one curve.
  const attack = rounded(90 * level ** 1.35);
  return type === 1 || type === 4
    ? { type: atk, incValue: attack }
    : { type: maxHp, incValue: rounded(attack * 6) };
}

/** Random attributes and their values, in ten-thousandths. `addValue` is a percentage of an absolute attribute. */
const rolls: [type: AttributeType, column: 'addValue' | 'incValue', size: number][] = [
  [atk, 'addValue', 200],
  [maxHp, 'addValue', 250],
  [def, 'addValue', 300],
  [speed, 'addValue', 100],
  [critRate, 'incValue', 150],
  [critDamage, 'incValue', 400],
  [damageAdd, 'incValue', 150],
  [damageDel, 'incValue', 120],
];

/**
 * The last digit is the size, so sizes must stay below 10. Roll 1 in size 3 is 13, and since
 * `rolls` counts from 1 here, that is attack with 200 * 3 = 600, or 6%.
 */
const rollId = (roll: number, size: number): number => roll * 10 + size;

/** The initial attributes of each slot at levels 5, 10 and 15, before the first reroll. */
const firstRolls = [
  [1, 5, 7],
  [2, 8, 3],
  [3, 8, 2],
  [4, 6, 7],
];

/**
 * Each entry holds the name, a text with N for the percentage, the attribute and the percentage.
 * The name is also part of the icon's name.
 */
const skills = [
  ['锋锐', '攻击提高N%', atk, 8],
  ['固本', '生命提高N%', maxHp, 10],
  ['坚壁', '防御提高N%', def, 12],
  ['疾行', '速度提高N%', speed, 5],
  ['破军', '造成的伤害提高N%', damageAdd, 6],
  ['铁骨', '受到的伤害降低N%', damageDel, 5],
] as const;

const sold = { tips: '作用于:装备精炼', obtainMethod: [eCARD_FUNCTION_TYPE.mainShop] };
/**
 * `obtainMethod` has to come after the spread to replace the one from `sold`. It suits the stone
 * and the charm, which also come from the refining copy.
 */
const soldAndFound = { ...sold, obtainMethod: [refiningCopy, eCARD_FUNCTION_TYPE.mainShop] };

/**
 * Chances are stored in ten-thousandths, so 90 percent becomes 9000. Only levels 5, 10 and 15 have
 * an `extraEffect`, with one, two and three attributes: the weapon at level 10 gets [1, 5], which
 * are ids 11 and 51, attack and critical rate in the smallest size. A core item encodes slot and
 * level, so slot 2 at level 7 is 3,100,207. Its `precious` rises from 3 to 4, 5 and 6 at those
 * same levels. The help text repeats the levels, including `startDownLv`, so keep them in step.
 */
export default {
  ...joined(
    skills.map(([name, text, raises, percentage], at) =>
      skillRows({
        firstId: refiningSkillId(at),
        name,
        text,
        percentage,
        skillType: passiveSkill,
        levels: 1,
        raises,
      }),
    ),
  ),

  equipRefineRef: types.flatMap(type =>
    numbers(1, highest).map(level => ({
      type,
      level,
      successRate: successRates[level - 1] * 100,
      cost: [
        { refId: refiningStone, number: stones[level - 1] },
        { refId: gold, number: rounded(100_000 * level ** 1.36) },
      ],
      effect: [baseEffect(type, level)],
      extraEffect: level % 5 ? [] : firstRolls[type - 1].slice(0, level / 5).map(roll => rollId(roll, 1)),
    })),
  ),

  equipRefineAttrRef: rolls.flatMap(([type, column, value], at) =>
    numbers(1, 3).map(size => ({
      refId: rollId(at + 1, size),
      effect: [{ type, [column]: value * size }],
    })),
  ),

  equipRefineSkillInfoRef: skills.map(([name], at) => ({
    refId: at + 1,
    icon: `技能_${name}`,
    effectSkill: [refiningSkillId(at)],
  })),

  /** Items that contain the refining of a slot after it is removed. */
  equipRefineCoreItemRef: types.flatMap(type =>
    numbers(1, highest).map(level => ({
      refId: 3_100_000 + type * 100 + level,
      name: `${places[type - 1]}核心+${level}`,
      icon: '道具_精炼核心',
      precious: Math.min(3 + Math.floor(level / 5), 6),
      order: Math.min(3 + Math.floor(level / 5), 6),
      tips: '作用于:装备精炼',
      desc: `凝有${places[type - 1]}的精炼之力，可赋予任意武将的同一装备位。`,
    })),
  ),

  equipRefineConfigRef: [
    { key: 'unlockEquipmentStar', value: 1 },
    { key: 'unlockEquipmentPrecious', value: 5 },
    { key: 'startDownLv', value: 8 },
    { key: 'failDownLv', value: 2 },
    { key: 'luckyItems', value: [certain, luckyCharm, guarding] },
    { key: 'washCost', value: { refId: washing, number: 2 } },
    { key: 'skillLevels', value: [15, 30, 45] },
    { key: 'skillCost', value: { refId: refiningStone, number: 50 } },
    { key: 'skillResetCost', value: { refId: diamonds, number: 100 } },
  ],

  itemRef_2: [
    item(refiningStone, '精炼石', 4, '千锤百炼所用，可精炼装备位。', soldAndFound),
    item(certain, '必成符', 6, '精炼时使用，本次必定成功。', sold),
    item(luckyCharm, '增幸符', 5, '精炼时使用，本次成功率提高10%。', soldAndFound),
    item(guarding, '护级符', 5, '精炼时使用，本次失败少降1级。', sold),
    item(washing, '洗炼水', 5, '可重新淬出精炼与星命的附加属性。', sold),
  ],

  shopRef: [
    wareRow(itemShop, 321, diamonds, [
      '精炼石',
      refiningStone,
      20,
      100,
      weekly(20),
      fromLevel(refiningLevel),
    ]),
    wareRow(itemShop, 322, diamonds, ['增幸符', luckyCharm, 1, 80, weekly(10), fromLevel(refiningLevel)]),
    wareRow(itemShop, 323, diamonds, ['护级符', guarding, 1, 60, weekly(10), fromLevel(refiningLevel)]),
    wareRow(itemShop, 324, diamonds, ['必成符', certain, 1, 600, weekly(2), fromLevel(refiningLevel)]),
    wareRow(itemShop, 325, diamonds, ['洗炼水', washing, 10, 120, weekly(10), fromLevel(refiningLevel)]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.zhuangbeijinglian,
      '装备精炼',
      '穿戴一星橙色及以上装备的部位可以精炼，精炼等级属于部位，更换装备后保留。',
      '8级起精炼失败会降低等级，可使用幸运符提高成功率或减少损失。',
      '5级、10级与15级各解锁一条附加属性，可以洗炼。',
    ),
    helpText(
      NormalInfoType.zhuangbeijinglianxilian,
      '精炼洗炼',
      '洗炼会重新生成未锁定的附加属性，满意后替换，否则保留原有属性。',
      '每锁定一条属性，消耗增加一倍。',
    ),
  ],
} satisfies Tables;
