/*
 * Builds the smelting rows for the four equipment slots of camps 1 to 6, with their settings,
 * materials, shop wares and help text. A slot starts with a level 0 row, which takes heroes and
 * carries its bonus from firstGains, and goes on with level rows that take goods. Camp, slot and
 * level together identify a row, as it has no id.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { smithyGoods } from './shared/equip-goods';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { diamonds } = Currency;
/**
 * Both wares go through fromLevel with this value, so they open together.
 */
const smeltingLevel = 46;
const { soul, fire } = smithyGoods;
/**
 * Costs rise with the level: level 5 takes 100 soul and 125 fire, and all five levels take 300 and
 * 275. A higher limit extends these formulas by itself.
 */
const highest = 5;

/** Bonus for unlocking each slot. */
const firstGains = [
  { type: AttributeType.atk, addValue: 300 },
  { type: AttributeType.maxHp, addValue: 400 },
  { type: AttributeType.def, addValue: 500 },
  { type: AttributeType.speed, addValue: 200 },
];

const ways = { tips: '作用于:装备熔炼', obtainMethod: [eCARD_FUNCTION_TYPE.mainShop] };

/**
 * Slots one and two take one hero at level 0, the others two.
 */
export default {
  // Unlocking a slot costs heroes of the same camp, each level costs goods.
  equipmentCastingRef: numbers(1, 6).flatMap(camp =>
    firstGains.flatMap((gain, at) => [
      {
        camp,
        type: at + 1,
        level: 0,
        stuff: [{ star: 5, number: at < 2 ? 1 : 2, camp }],
        cost: [],
        extraEffect: [gain],
      },
      ...numbers(1, highest).map(level => ({
        camp,
        type: at + 1,
        level,
        cost: [
          { refId: soul, number: 20 * level },
          { refId: fire, number: 5 * level ** 2 },
        ],
      })),
    ]),
  ),

  equipmentCastingConfigRef: [
    { key: 'unlockMonsterStar', value: 10 },
    { key: 'unlockEquipmentPrecious', value: 6 },
    { key: 'unlockEquipmentStar', value: 1 },
    { key: 'oneResetting', value: [{ refId: diamonds, number: 100 }] },
    { key: 'allResetting', value: [{ refId: diamonds, number: 300 }] },
  ],

  itemRef_2: [
    item(soul, '铸魂晶', 5, '熔炼装备位所用，可提升武将战法。', ways),
    item(fire, '熔火石', 6, '地火凝成，熔炼装备位所用。', ways),
  ],

  shopRef: [
    wareRow(itemShop, 326, diamonds, ['铸魂晶', soul, 20, 150, weekly(20), fromLevel(smeltingLevel)]),
    wareRow(itemShop, 327, diamonds, ['熔火石', fire, 5, 150, weekly(20), fromLevel(smeltingLevel)]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.zhuangbeironglian,
      '装备熔炼',
      '武将穿戴红色装备后，可消耗同阵营武将开启该部位的熔炼。',
      '武器、印、甲、镯的熔炼等级分别提升武将的四个战法，且不超过所穿装备的星级。',
      '重铸返还全部熔炼材料，武将不返还。',
    ),
  ],
} satisfies Tables;
