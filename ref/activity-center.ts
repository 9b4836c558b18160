/*
 * Builds the tables for daily, weekly and monthly packs, and for gifts on days with a payment.
 * Packs come from themes that give amounts per yuan: each theme becomes one round, and each price
 * in that round gets three of its goods plus diamonds. The gifts come from one list of seven days,
 * which is scaled for later cycles. Row ids are computed from positions, so reordering themes or
 * days, or adding a price in between, moves existing ids to other rows.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { BuyLimit } from '#app/enum/shop';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { rounded } from './shared/curves';
import { lastingButton } from './shared/event-button';
import { goods } from './shared/goods';

/**
 * Named after the daily table, but the weekly and monthly rows are built with it too.
 */
type PackRow = RefRow<'rechargeTypeRef_601'>;

const { gold, diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  campaignChest,
  shardsOf5Stars,
  beastPill,
  beastBook,
  refiningStone,
  luckyCharm,
  limitedVoucher,
} = Item;

// ---- Daily, weekly and monthly packs

/** Contents of the packs of a round: goods with their amount per yuan. */
type Theme = [refId: number, perYuan: number][];

/**
 * The order matters: a pack takes three neighbouring goods, starting at its own position and
 * wrapping around. The first pack leaves out goldChest, the second rareVoucher, and the fifth has
 * the same kinds as the first.
 */
const recruits: Theme = [
  [rareVoucher, 0.12],
  [commonVoucher, 0.5],
  [shardsOf5Stars, 0.3],
  [goldChest, 0.4],
];
const drill: Theme = [
  [ascensionPill, 5],
  [experienceChest, 0.6],
  [campaignChest, 0.3],
  [goldChest, 0.5],
];
const beasts: Theme = [
  [beastPill, 2],
  [beastBook, 0.5],
  [commonVoucher, 0.4],
  [goldChest, 0.4],
];
const legends: Theme = [
  [shardsOf5Stars, 0.5],
  [rareVoucher, 0.1],
  [ascensionPill, 3],
  [experienceChest, 0.5],
];
const smithy: Theme = [
  [refiningStone, 1.2],
  [luckyCharm, 0.06],
  [campaignChest, 0.3],
  [ascensionPill, 3],
];

interface Packs {
  /**
   * Equals the number at the end of the table's name, and starts the id of every row.
   */
  type: number;
  buyType: BuyLimit;
  /** Themes of the rounds, which rotate. */
  themes: Theme[];
  /** Purchase limits in a round, by price in yuan. */
  counts: Record<number, number>;
  /** Factor for the amounts, compared with daily packs. */
  bonus: number;
  /** Goods of the free pack. */
  free?: Goods[];
  /** Additional goods of the cheapest paid pack. */
  extra?: Goods;
}

/** Rotates the theme's goods, so that neighbouring packs feature different ones. */
const kindsIn = (theme: Theme, index: number): Theme =>
  [0, 1, 2].map(place => theme[(index + place) % theme.length]);

/**
 * Returns the rows of all rounds in one flat list, round by round.
 */
const packs = ({ type, buyType, themes, counts, bonus, free, extra }: Packs): PackRow[] =>
  themes.flatMap((theme, at) => {
    const round = at + 1;
    // Object.entries lists whole-number keys in ascending order, however they were written, so
    // index 0 is the cheapest pack and gets the extra goods. For 30 yuan in the first daily round,
    // the amounts before rounding are 15 commonVoucher, 9 shardsOf5Stars and 12 goldChest, plus
    // 300 diamonds. Small products are raised to at least 1.
    const sold = Object.entries(counts).map(([yuan, count], index) => ({
      goodsId: `pay_${yuan}`,
      count,
      reward: [
        ...kindsIn(theme, index).map(([refId, perYuan]) =>
          goods(refId, Math.max(Math.round(rounded(Number(yuan) * perYuan * bonus)), 1)),
        ),
        goods(diamonds, Number(yuan) * 10),
        ...(extra && !index ? [extra] : []),
      ],
    }));
    // The free pack comes first and has no goodsId, so the paid packs of its round start at the
    // second id.
    const all: Omit<PackRow, 'refId'>[] = free ? [{ count: 1, reward: free }, ...sold] : sold;
    // The first weekly round has its free pack at 602101 and its 30-yuan pack at 602102. Ids stay
    // distinct for up to 9 rounds with 99 packs each.
    return all.map((pack, index) => ({
      refId: type * 1000 + round * 100 + index + 1,
      round,
      buyType,
      ...pack,
    }));
  });

// ---- Gifts for days with a payment

/** Gifts for seven days with a payment, in the first cycle. Later cycles give less. */
const hills: Goods[][] = [
  [goods(commonVoucher, 10), goods(goldChest, 5), goods(diamonds, 100)],
  [goods(ascensionPill, 150), goods(goldChest, 10), goods(diamonds, 100)],
  [goods(rareVoucher, 5), goods(experienceChest, 10), goods(diamonds, 200)],
  [goods(experienceChest, 30), goods(commonVoucher, 10), goods(gold, 300_000)],
  [goods(shardsOf5Stars, 20), goods(ascensionPill, 200), goods(diamonds, 200)],
  [goods(campaignChest, 10), goods(ascensionPill, 400), goods(gold, 500_000)],
  [goods(shardsOf5Stars, 50), goods(rareVoucher, 10), goods(diamonds, 500)],
];

/**
 * Ids start from minOrder: 101 to 107 for the first cycle, 201 to 207 for the later ones. Amounts
 * are rounded up, so a positive amount never drops to zero; 10 with a share of 0.6 gives 6.
 */
const cycle = (minOrder: number, maxOrder: number, share: number) =>
  hills.map((reward, index) => ({
    refId: minOrder * 100 + index + 1,
    minOrder,
    maxOrder,
    day: index + 1,
    name: `累计充值${index + 1}天`,
    reward: reward.map(({ refId, number }) => goods(refId, Math.ceil(number * share))),
    // Leads to the daily packs.
    targetLocation: eCARD_FUNCTION_TYPE.ACT_DayFirstCharge,
  }));

export default {
  functionActOpenRef: [lastingButton('HUODONGZHONGXIN', '活动', 2)],

  rechargeRef: [
    { refId: 601, key: RechargeType.Daily, refreshParam: { hour: 0, day: 1 } },
    { refId: 602, key: RechargeType.Weekly, refreshParam: { hour: 0, week: 1 } },
    { refId: 603, key: RechargeType.Monthly, refreshParam: { hour: 0, month: 1 } },
  ],

  rechargeTypeRef_601: packs({
    type: 601,
    buyType: BuyLimit.daily,
    themes: [recruits, drill, beasts],
    counts: { 6: 2, 30: 2, 68: 2, 98: 1, 198: 1 },
    bonus: 1,
  }),
  rechargeTypeRef_602: packs({
    type: 602,
    buyType: BuyLimit.weekly,
    themes: [legends, drill],
    counts: { 30: 3, 68: 3, 128: 2, 198: 2, 328: 1 },
    bonus: 1.3,
    free: [goods(commonVoucher, 5), goods(diamonds, 50), goods(goldChest, 3)],
    extra: goods(limitedVoucher, 6),
  }),
  rechargeTypeRef_603: packs({
    type: 603,
    buyType: BuyLimit.monthly,
    themes: [legends, smithy],
    counts: { 68: 5, 128: 3, 198: 3, 328: 2, 648: 2 },
    bonus: 1.6,
    free: [goods(rareVoucher, 2), goods(diamonds, 200), goods(ascensionPill, 50)],
  }),

  accumulativeDayRef: [...cycle(1, 1, 1), ...cycle(2, 9999, 0.6)],
} satisfies Tables;
