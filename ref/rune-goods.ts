/*
 * Defines the goods around runes: the shop's wares, the item descriptions, two chests and the help
 * texts. A ware and its item are joined by a shared id constant, and the runes inside the chests
 * get their ids from `runeId`, so they follow the numbering of the runes themselves.
 */
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { Currency, ITEM_EFFECT_TYPE } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { runeId } from './rune';
import { numbers } from './shared/curves';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { randomChest } from './shared/random-chest';
import { runeGoods } from './shared/rune-goods';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { dust, chain, pearl } = runeGoods;
const { diamonds } = Currency;
/**
 * Level passed to `fromLevel` for four of the wares. The chest with a free choice has its own, 60.
 */
const runeLevel = 40;
/**
 * Ids of the random chest and of the chest with a free choice. Each is used in the shop and again
 * in the item table, and the two places must agree.
 */
const [box, chosen] = [200_353, 200_354];
/**
 * The order 6 stands for red and has to match the position of the red rune in the rune list. It
 * gives the id 1000006.
 */
const red = runeId(6);

/** A number of equal runes. */
const runes = (order: number, chances: number) =>
  numbers(1, chances).map(() => ({ refId: runeId(order), number: 1 }));
/**
 * Spread into the items that name the shop as their one source. `soldAndFound` adds the rune copy
 * for the dust and the random chest.
 */
const sold = { obtainMethod: [eCARD_FUNCTION_TYPE.mainShop] };
const soldAndFound = { obtainMethod: [JumpId.runeCopy, eCARD_FUNCTION_TYPE.mainShop] };

/**
 * The wares are not in the order of their ids: 305 stands before 304. The random chest receives
 * eight entries, as `runes` repeats a rune once per chance: two white, three green, two blue and
 * one purple.
 */
export default {
  shopRef: [
    wareRow(itemShop, 301, diamonds, ['天命匣', box, 1, 120, weekly(20), fromLevel(runeLevel)]),
    wareRow(itemShop, 302, diamonds, ['天命星砂', dust, 50, 100, weekly(20), fromLevel(runeLevel)]),
    wareRow(itemShop, 303, diamonds, ['锁命丝', chain, 5, 100, weekly(10), fromLevel(runeLevel)]),
    wareRow(itemShop, 305, diamonds, ['自选天命匣', chosen, 1, 3880, weekly(1), fromLevel(60)]),
    wareRow(itemShop, 304, diamonds, ['紫微星珠', pearl, 5, 200, weekly(10), fromLevel(runeLevel)]),
  ],

  itemRef_2: [
    item(dust, '天命星砂', 4, '重铸天命所用，分解天命可得。', {
      tips: '作用于:天命重铸',
      ...soldAndFound,
    }),
    item(chain, '锁命丝', 5, '重铸时可锁定一项属性或技能。', {
      tips: '作用于:天命重铸',
      ...sold,
    }),
    item(pearl, '紫微星珠', 6, '精炼红色天命所用。', { tips: '作用于:天命精炼', ...sold }),
    randomChest(
      box,
      '天命匣',
      4,
      '打开可得一枚天命',
      { 白色: runes(1, 2), 绿色: runes(2, 3), 蓝色: runes(3, 2), 紫色: runes(4, 1) },
      soldAndFound,
    ),
    item(chosen, '自选天命匣', 6, '打开可得一枚红色天命，其属性与技能由主公亲自挑选。', {
      tips: '自选宝箱',
      effectType: ITEM_EFFECT_TYPE.RUNE,
      effect: [{ refId: red, number: 1 }],
      ...sold,
    }),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.tianmingshuoming,
      '天命说明',
      '武将100级时可佩戴一枚天命，7星时可再佩戴一枚。',
      '天命带有随机的属性与技能，佩戴后生效。相同的技能只取品级最高的一个。',
      '多余的天命可以合成更高品质的天命，或分解为天命星砂。',
    ),
    helpText(
      NormalInfoType.tianmingchongzhushuoming,
      '天命重铸',
      '重铸会随机改变天命的属性与技能，保存之前，原有的不会改变。',
      '消耗锁命丝可锁定想保留的属性或技能。',
      '重铸达到一定次数后，下一次为幸运重铸，必得该天命最高品级的技能。',
    ),
    helpText(
      NormalInfoType.tianmingjinglian,
      '天命精炼',
      '红色天命可精炼六次，每次获得一种新的力量，最终成为金色天命。',
      '精炼完成之前，该天命无法重铸与分解。',
    ),
    helpText(
      NormalInfoType.tianminghecheng,
      '天命合成',
      '两到五枚同品质的天命可合成一枚更高品质的天命，数量越多，成功率越高。',
      '每次合成都会累积天命气运，气运足够时可领取幸运奖励。',
    ),
  ],
} satisfies Tables;
