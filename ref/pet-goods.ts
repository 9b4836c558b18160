import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, ITEM_EFFECT_TYPE, ITEM_TYPE, ITEM_USE_TYPE, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { fragmentsOf, fromFragments } from './shared/fragments';
import { item } from './shared/goods';
import {
  beastLevel,
  beastStones,
  callingCharm,
  illusionStones,
  inkKirin,
  qiongqi,
  shapeJades,
  soulStones,
  yinglong,
} from './shared/pet-goods';
import { daily, fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { beastPill, beastBook } = Item;

const { diamonds, beastMana } = Currency;

const beastCopy = eCARD_FUNCTION_TYPE.SHENSHOUFUBEN;
const shop = eCARD_FUNCTION_TYPE.mainShop;

const wares: [name: string, refId: number, number: number, price: number, eachDay: number][] = [
  ['灵兽丹', beastPill, 50, 60, 10],
  ['御兽兵书', beastBook, 20, 80, 5],
  ['淬灵石', beastStones, 10, 80, 5],
  ['铸魂石', soulStones, 1, 60, 5],
  ['幻灵石', illusionStones, 10, 100, 5],
  ['幻形玉', shapeJades, 10, 80, 5],
];

export default {
  itemRef_2: [
    item(beastPill, '灵兽丹', 4, '神兽爱食，食之精进。', {
      tips: '作用于:神兽升级',
      goto: eCARD_FUNCTION_TYPE.SHENSHOU,
      obtainMethod: [beastCopy, shop],
    }),
    item(beastBook, '御兽兵书', 4, '记载驭使神兽之法。', {
      tips: '作用于:神兽技能',
      goto: eCARD_FUNCTION_TYPE.SHENSHOU,
      obtainMethod: [beastCopy, shop],
    }),
    item(beastStones, '淬灵石', 5, '淬炼神兽筋骨所用。', {
      tips: '作用于:神兽精炼',
      goto: eCARD_FUNCTION_TYPE.SHENSHOU,
      obtainMethod: [beastCopy, shop],
    }),
    item(soulStones, '铸魂石', 5, '为神兽铸造兽魂。', {
      tips: '作用于:神兽铸魂',
      goto: eCARD_FUNCTION_TYPE.SHENSHOU,
      obtainMethod: [beastCopy, shop],
    }),
    item(illusionStones, '幻灵石', 4, '投入熔炼池，可得灵魂之力。', {
      tips: '作用于:神兽幻化',
      goto: eCARD_FUNCTION_TYPE.SHENSHOU,
      useType: ITEM_USE_TYPE.SMELT,
      effect: [{ refId: beastMana, number: 10 }],
      obtainMethod: [beastCopy, shop],
    }),
    item(shapeJades, '幻形玉', 5, '神兽化形所凝，可增其形神。', {
      tips: '作用于:幻化升级',
      goto: eCARD_FUNCTION_TYPE.SHENSHOU,
      obtainMethod: [beastCopy, shop],
    }),
    item(callingCharm, '唤麟符', 5, '墨麒麟应符而来，七日后归山。', {
      tips: '作用于:神兽幻化',
      type: ITEM_TYPE.ITEM_PET_MAGIC,
      effectType: ITEM_EFFECT_TYPE.GOOD_REWARD,
      effect: [{ refId: inkKirin, number: 1 }],
      obtainMethod: [shop],
    }),
  ],

  composeRef: [
    fromFragments(fragmentsOf(qiongqi), 20, qiongqi),
    fromFragments(fragmentsOf(yinglong), 40, yinglong),
  ],

  shopRef: [
    ...wares.map(([name, refId, number, price, eachDay], index) =>
      wareRow(itemShop, 141 + index, diamonds, [
        name,
        refId,
        number,
        price,
        daily(eachDay),
        fromLevel(beastLevel),
      ]),
    ),
    wareRow(itemShop, 147, diamonds, ['唤麟符', callingCharm, 1, 180, weekly(1), fromLevel(beastLevel)]),
  ],
} satisfies Tables;
