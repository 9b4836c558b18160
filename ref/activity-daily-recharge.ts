/*
 * Builds two separate sets of rewards for payments: packs that are bought directly, and tiers that
 * are reached by the total paid in a day. Both are lists ordered by price, and each row takes its
 * id from its position. The file also adds the two buttons for them. Add new entries at the end,
 * or the ids of later rows change.
 */
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { BuyLimit } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';

const { gold, diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, goldChest, experienceChest, ironEssence, shardsOf5Stars } =
  Item;

/** Packs that can be bought once a day. */
const packs: [yuan: number, reward: Goods[]][] = [
  [6, [goods(diamonds, 60), goods(commonVoucher, 3), goods(goldChest, 2), goods(gold, 50_000)]],
  [30, [goods(diamonds, 300), goods(rareVoucher, 2), goods(experienceChest, 10), goods(gold, 200_000)]],
  [68, [goods(diamonds, 680), goods(rareVoucher, 5), goods(ascensionPill, 200), goods(gold, 400_000)]],
  [98, [goods(diamonds, 980), goods(rareVoucher, 8), goods(ascensionPill, 300), goods(ironEssence, 2)]],
];

/** Rewards for the day's total payments, with the server's age in days from which they are available. */
const tiers: [yuan: number, openDay: number, reward: Goods[]][] = [
  [6, 1, [goods(commonVoucher, 2), goods(gold, 50_000)]],
  [30, 1, [goods(commonVoucher, 5), goods(experienceChest, 5), goods(gold, 100_000)]],
  [98, 1, [goods(rareVoucher, 2), goods(ascensionPill, 100), goods(gold, 200_000)]],
  [198, 1, [goods(rareVoucher, 4), goods(ascensionPill, 200), goods(goldChest, 20)]],
  [328, 3, [goods(rareVoucher, 6), goods(ascensionPill, 300), goods(ironEssence, 2)]],
  [
    648,
    3,
    [goods(rareVoucher, 12), goods(ascensionPill, 600), goods(ironEssence, 5), goods(gold, 1_000_000)],
  ],
  [
    1000,
    7,
    [goods(rareVoucher, 20), goods(ascensionPill, 1000), goods(ironEssence, 10), goods(shardsOf5Stars, 50)],
  ],
];

/**
 * Pack ids run from 150101 to 150104, and each goodsId follows from the price, such as pay_30. The
 * tiers count from 1 and state their threshold twice: the title shows yuan, while number holds ten
 * times as much. The tier of 648 yuan thus has number 6480, and changing its price in the list
 * updates both.
 */
export default {
  rechargeRef: [{ refId: 1501, key: RechargeType.DailyFirstRecharge }],

  rechargeTypeRef_1501: packs.map(([yuan, reward], index) => ({
    refId: 150_101 + index,
    name: `${yuan}元礼`,
    goodsId: `pay_${yuan}`,
    buyType: BuyLimit.daily,
    count: 1,
    reward,
  })),

  dayAccumuRechargeRef: tiers.map(([yuan, openDay, reward], index) => ({
    refId: index + 1,
    openDay,
    title: `今日累充${yuan}元`,
    number: yuan * 10,
    reward,
  })),

  functionActOpenRef: [
    eventButton('dailyRecharge', '充值', 50),
    eventButton('ACT_DayFirstCharge', '每日首充', 51),
  ],
} satisfies Tables;
