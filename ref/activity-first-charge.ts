/*
 * Builds three purchasable steps and the rewards that each of them grants over seven days. A
 * purchase row and its reward rows are linked by refId, so the ids in the list of steps must match
 * those in the two purchase tables. The third step has its own payment channel, which it refers to
 * by key.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { RechargeType } from '#app/enum/recharge';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';

const { gold, diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, goldChest, experienceChest, shardsOf5Stars } = Item;
const { sunShangxiang, zhaoYun, zhouYu } = HeroId;

/** The last step can't be paid with vouchers. */
const masterPrice = 98;
/**
 * Gives first_9800. Both the channel and the purchase row use this constant, so they can't drift
 * apart.
 */
const masterKey = `first_${masterPrice * 100}`;

/** The hero of each step's first day, and a factor for all other goods. */
const steps = [
  { refId: 20101, hero: sunShangxiang, size: 1 },
  { refId: 20102, hero: zhaoYun, size: 2 },
  { refId: 360101, hero: zhouYu, size: 4 },
];

/**
 * Returns the goods for days 1 to 7 in order. The hero stays at one whatever the size, while other
 * amounts are multiplied: day 1 has 100 diamonds at size 1 and 400 at size 4.
 */
const days = ({ hero, size }: (typeof steps)[number]): Goods[][] => [
  [goods(hero, 1), goods(diamonds, 100 * size), goods(gold, 100_000 * size), goods(commonVoucher, 5 * size)],
  [goods(rareVoucher, 2 * size), goods(ascensionPill, 50 * size), goods(gold, 100_000 * size)],
  [goods(experienceChest, 10 * size), goods(goldChest, 5 * size), goods(diamonds, 50 * size)],
  [goods(commonVoucher, 10 * size), goods(ascensionPill, 100 * size), goods(gold, 150_000 * size)],
  [goods(rareVoucher, 2 * size), goods(experienceChest, 10 * size), goods(diamonds, 50 * size)],
  [goods(ascensionPill, 150 * size), goods(goldChest, 10 * size), goods(gold, 200_000 * size)],
  [
    goods(shardsOf5Stars, 25 * size),
    goods(rareVoucher, 3 * size),
    goods(diamonds, 100 * size),
    goods(ascensionPill, 100 * size),
  ],
];

/**
 * The channel's price is in hundredths of a yuan, 9800 for 98 yuan, as isInFen says, but vipExp is
 * ten per yuan, so 980. The reward table has 21 rows; refId repeats within a step, and only refId
 * and day together identify a row.
 */
export default {
  rechargeRef: [
    { refId: 201, key: RechargeType.FirstRecharge },
    { refId: 3601, key: RechargeType.FirstRechargeshifu },
  ],

  payChannelRef: [
    {
      id: 8201,
      key: masterKey,
      price: masterPrice * 100,
      isInFen: true,
      vipExp: masterPrice * 10,
    },
  ],

  // The purchase itself gives nothing: the rewards of a step are claimed day by day.
  rechargeTypeRef_201: [
    { refId: 20101, name: '一档礼', goodsId: 'pay_6', count: 1, reward: [] },
    { refId: 20102, name: '二档礼', goodsId: 'pay_30', count: 1, reward: [] },
  ],
  rechargeTypeRef_3601: [{ refId: 360101, name: '名师礼', goodsId: masterKey, count: 1, reward: [] }],

  rechargeFirstRewardRef: steps.flatMap(step =>
    days(step).map((reward, index) => ({ refId: step.refId, day: index + 1, reward })),
  ),

  functionActOpenRef: [eventButton('FIRST_CHARGE', '首充', 10)],
} satisfies Tables;
