/*
 * Defines two series of gift packs: regular ones that require a player level, and ones tied to
 * reaching a particular level. Both lists are mapped to rows of the same shape, in which `page` is
 * the tab and `type` the character who presents the pack. The position in a list determines the id
 * of the row.
 */
import { Currency, Item, PLAYER_RES } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';

/**
 * Each regular pack contains ten diamonds for each yuan of its price, such as 300 for 30 yuan and
 * 680 for 68. The level packs contain none.
 */
const { diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  shardsOf4Stars,
  shardsOf5Stars,
  beastPill,
  beastBook,
  ironEssence,
} = Item;

/** Categories of packs, as numbers of their tabs. */
const [promotion, weapons, breakthrough, heroes, beasts, newLevel] = [0, 1, 2, 3, 7, 8];
/** Characters who present the packs. */
const [diaoChan, huangYueying, ganNing, zhouYu, tiger] = [0, 1, 2, 3, 4];

/**
 * Types the rows of table 702 as well, so that both series keep to the same columns.
 */
type PackRow = RefRow<'rechargeTypeRef_701'>;

/** The regular packs, with the required player level. Two at a time are on sale. */
const packs: [page: number, type: number, yuan: number, level: number, tips: string, goods: Goods[]][] = [
  [
    promotion,
    huangYueying,
    30,
    1,
    '武将停步不前？\n突破丹一次备足，今日便更上一阶',
    [goods(ascensionPill, 400), goods(experienceChest, 15), goods(diamonds, 300)],
  ],
  [
    heroes,
    zhouYu,
    68,
    1,
    '千军易得，一将难求。\n名将碎片在此，只等主公召唤',
    [goods(shardsOf5Stars, 30), goods(rareVoucher, 5), goods(diamonds, 680)],
  ],
  [
    breakthrough,
    diaoChan,
    6,
    1,
    '小小心意，助主公再破一关',
    [goods(rareVoucher, 2), goods(goldChest, 5), goods(diamonds, 60)],
  ],
  [
    beasts,
    tiger,
    30,
    22,
    '神兽腹中空空，\n哪有力气随主公出征',
    [goods(beastPill, 80), goods(beastBook, 20), goods(diamonds, 300)],
  ],
  [
    weapons,
    ganNing,
    68,
    30,
    '好马配好鞍，良将配神兵。\n玄铁之精难得一见',
    [goods(ironEssence, 6), goods(ascensionPill, 500), goods(diamonds, 680)],
  ],
];

/** Packs that are offered for two hours when the player reaches a level. */
const levels: [level: number, type: number, yuan: number, goods: Goods[]][] = [
  [15, diaoChan, 6, [goods(rareVoucher, 3), goods(ascensionPill, 100), goods(goldChest, 5)]],
  [25, huangYueying, 30, [goods(shardsOf4Stars, 60), goods(ascensionPill, 400), goods(commonVoucher, 20)]],
  [35, ganNing, 30, [goods(rareVoucher, 8), goods(ascensionPill, 500), goods(experienceChest, 20)]],
  [45, zhouYu, 68, [goods(shardsOf5Stars, 40), goods(rareVoucher, 10), goods(ascensionPill, 800)]],
  [60, zhouYu, 98, [goods(shardsOf5Stars, 60), goods(rareVoucher, 15), goods(ascensionPill, 1500)]],
];

/**
 * Ids count from 701,001 and 702,001. The `goodsId` depends on the price alone, so packs of equal
 * price share it, as two regular ones do with `pay_30`; tell packs apart by `refId`. A regular row
 * carries its level as a `condition`, a level pack as `target`, which also appears in its text.
 * All level packs go to the `newLevel` tab.
 */
export default {
  rechargeRef: [
    { refId: 701, key: RechargeType.Preference },
    { refId: 702, key: 'PreferenceNew' },
  ],

  rechargeTypeRef_701: packs.map(
    ([page, type, money, level, tips, reward], index): PackRow => ({
      refId: 701_001 + index,
      goodsId: `pay_${money}`,
      money,
      page,
      type,
      tips,
      reward,
      condition: [{ type: 'res', subType: PLAYER_RES.LEVEL, value: level }],
    }),
  ),

  rechargeTypeRef_702: levels.map(
    ([target, type, money, reward], index): PackRow => ({
      refId: 702_001 + index,
      goodsId: `pay_${money}`,
      money,
      page: newLevel,
      type,
      tips: `恭贺主公升至${target}级！\n独自闯关太辛苦，这些助主公一臂之力`,
      reward,
      target,
    }),
  ),

  functionActOpenRef: [eventButton('SUPER_GIFT', '宝箱', 40)],
} satisfies Tables;
