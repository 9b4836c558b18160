/*
 * Holds the texts and rewards of an event page with five tabs. Three tabs have a single reward
 * each: for a comment, for a new server and for the daily match. The other two, for recharges
 * within a day and in total, have five tiers each, which are written in yuan and converted by
 * tiers.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';

const { gold, diamonds } = Currency;
/**
 * These items make up the rewards below together with gold and diamonds, in amounts that grow with
 * the tier.
 */
const { commonVoucher, rareVoucher, ascensionPill, goldChest, campaignChest, shardsOf5Stars, choiceChest } =
  Item;

/** Amounts in thousandths of a yuan. */
const tiers = (list: [yuan: number, reward: Goods[]][]) =>
  list.map(([yuan, reward]) => ({ number: yuan * 1000, reward }));

/**
 * The names and descriptions of the tabs are matched by position, so a tab has to be added, moved
 * or removed in both lists. Tiers are listed from the lowest amount up: 30 yuan becomes 30_000,
 * and the highest total of 10_000 yuan becomes 10_000_000. The descriptions say that daily
 * recharges count afresh each day while a tier of the total is granted once, which the rows
 * themselves don't express.
 */
export default {
  rechargeActivityConfigRef: [
    { key: 'tabNames', value: ['好评有礼', '开服有礼', '单日充值', '历史充值', '每日比赛'] },
    {
      key: 'tabDesc',
      value: [
        '在应用商店为《关山点兵》写下好评，即可领取厚礼一份，每位主公限领一次。',
        '新区开放七日之内，到官方社群凭君主名登记，开服之礼便由驿站送到府上。',
        '单日充值达到数额，奖励即由驿站送达，每日重新累计',
        '累计充值达到数额，奖励即由驿站送达，每档仅限一次',
        '每晚八点，官方社群设下擂台，主公可与各路豪杰切磋。当日胜者，可得以下奖励。',
      ],
    },
  ],

  rechargeActivityCommentRef: [
    { reward: [goods(diamonds, 200), goods(rareVoucher, 2), goods(commonVoucher, 5), goods(gold, 50_000)] },
  ],
  rechargeActivityServerOpenRef: [
    { reward: [goods(diamonds, 300), goods(rareVoucher, 3), goods(ascensionPill, 100), goods(goldChest, 5)] },
  ],
  rechargeActivityDialyMatchRef: [
    {
      reward: [
        goods(diamonds, 500),
        goods(rareVoucher, 5),
        goods(shardsOf5Stars, 10),
        goods(choiceChest, 3),
        goods(campaignChest, 10),
        goods(ascensionPill, 200),
      ],
    },
  ],

  rechargeActivityDailyRef: tiers([
    [30, [goods(commonVoucher, 3), goods(goldChest, 3)]],
    [98, [goods(rareVoucher, 2), goods(ascensionPill, 100), goods(goldChest, 5)]],
    [198, [goods(rareVoucher, 4), goods(ascensionPill, 200), goods(campaignChest, 10)]],
    [328, [goods(rareVoucher, 6), goods(shardsOf5Stars, 10), goods(campaignChest, 15)]],
    [648, [goods(rareVoucher, 12), goods(shardsOf5Stars, 25), goods(choiceChest, 10)]],
  ]),
  rechargeActivityTotalRef: tiers([
    [100, [goods(rareVoucher, 3), goods(ascensionPill, 100)]],
    [500, [goods(rareVoucher, 10), goods(shardsOf5Stars, 15), goods(ascensionPill, 300)]],
    [1000, [goods(rareVoucher, 20), goods(shardsOf5Stars, 30), goods(choiceChest, 10)]],
    [3000, [goods(rareVoucher, 40), goods(shardsOf5Stars, 50), goods(choiceChest, 20)]],
    [10_000, [goods(rareVoucher, 100), goods(shardsOf5Stars, 150), goods(choiceChest, 50)]],
  ]),

  functionActOpenRef: [eventButton('offline', '鼓', 400)],
} satisfies Tables;
