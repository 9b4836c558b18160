/*
 * Defines the paid offers and tasks of the first days. The market has a free gift and four priced
 * packs for each of seven days, with amounts calculated from the price. Three fixed packs can also
 * be bought together in a bundle, which needs a product of its own in the payment table. Three
 * task lists go through `tasks`, which numbers the rows and keeps the rewards as they are listed.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';

type PackRow = RefRow<'rechargeTypeRef_901'>;

const { gold, diamonds, heroExperience } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  campaignChest,
  shardsOf4Stars,
  shardsOf5Stars,
  payVoucher,
} = Item;

// ---- The market: packs with a different theme every day

/** The free gift of each day, and goods with their amount per yuan. */
const marketDays: [gift: Goods, ...theme: [refId: number, perYuan: number][]][] = [
  [goods(commonVoucher, 1), [rareVoucher, 0.17], [commonVoucher, 0.7], [goldChest, 0.5]],
  [goods(ascensionPill, 20), [ascensionPill, 7], [experienceChest, 0.7], [goldChest, 0.5]],
  [goods(diamonds, 30), [shardsOf5Stars, 0.6], [shardsOf4Stars, 1.5], [experienceChest, 0.5]],
  [goods(goldChest, 1), [campaignChest, 0.5], [goldChest, 1], [ascensionPill, 4]],
  [goods(experienceChest, 1), [experienceChest, 1], [ascensionPill, 5], [commonVoucher, 0.5]],
  [goods(campaignChest, 1), [rareVoucher, 0.17], [shardsOf4Stars, 1.5], [campaignChest, 0.3]],
  [goods(rareVoucher, 1), [shardsOf5Stars, 0.7], [rareVoucher, 0.15], [diamonds, 5]],
];

/** Prices in yuan and daily purchase limits. */
const packs = [
  [6, 3],
  [30, 2],
  [68, 1],
  [128, 1],
];
/**
 * Values of the `number` column in the market rows: 0 for the free gift, 1 for a pack that is paid
 * for.
 */
const [gift, ware] = [0, 1];

/**
 * Produces five rows for each day, with the free gift first. Day and price are independent, so a
 * new price in `packs` adds a row to each of the seven days.
 */
const market = marketDays.flatMap(([free, ...theme], index): PackRow[] => {
  const round = index + 1;
  // Each day has a block of ten ids: the first day's gift is 901010 and its packs are 901011 to
  // 901014. More than nine packs would run into the next day.
  const refId = 901_000 + round * 10;
  // The gift has no `goodsId`, since nothing is paid for it. Amounts are price times factor,
  // rounded: at 0.17 per yuan, the pack for 30 gives 5 vouchers and the one for 68 gives 12. The
  // lower limit of 1 matters for factors so small that they round to 0, such as 0.05 for 6 yuan.
  // Inside the theme, `refId` means the item and hides the row id of the same name.
  return [
    { refId, round, number: gift, count: 1, reward: [free] },
    ...packs.map(([yuan, count], at) => ({
      refId: refId + at + 1,
      round,
      number: ware,
      goodsId: `pay_${yuan}`,
      count,
      reward: [
        goods(diamonds, yuan * 10),
        ...theme.map(([refId, perYuan]) => goods(refId, Math.max(Math.round(yuan * perYuan), 1))),
      ],
    })),
  ];
});

// ---- Three packs, and a cheaper bundle

const bundlePrice = 88;

/**
 * These rewards are used twice, once for the single packs and once for the bundle, so a change
 * here alters both. Bought singly, the packs cost 6 + 30 + 68 = 104 yuan, against 88 for the
 * bundle. The id after the last one belongs to the bundle, so a fourth pack needs a different one.
 */
const bags: [refId: number, yuan: number, reward: Goods[]][] = [
  [10_010_101, 6, [goods(diamonds, 60), goods(commonVoucher, 5), goods(goldChest, 5)]],
  [10_010_102, 30, [goods(diamonds, 300), goods(rareVoucher, 5), goods(experienceChest, 15)]],
  [
    10_010_103,
    68,
    [goods(diamonds, 680), goods(shardsOf5Stars, 30), goods(rareVoucher, 8), goods(ascensionPill, 300)],
  ],
];

// ---- Tasks of the first days

type TaskLine = [goal: TaskGoal, target: number, ...reward: Goods[]];

/**
 * Whatever follows the target in a line becomes the reward, so a task can give any number of
 * goods. Ids count from 1 within each type, in the order of the lines. Without `time`, the name is
 * just the goal's text.
 */
const tasks = (type: TaskShowType, lines: TaskLine[], time = ''): TaskRow[] =>
  lines.map(([goal, target, ...reward], index) => ({
    taskRefId: type * 1000 + index + 1,
    type,
    name: time + goalText(goal, target),
    ...goalColumns(goal, target),
    reward,
  }));

/**
 * A goal made for this event. It has the same shape as the entries of `taskGoals`, so `tasks`
 * handles it in the same way.
 */
const buyPacks: TaskGoal = {
  text: '在超值礼包中购得#份礼包',
  type: 'CmdGiftCheapBuyReqMsg',
  jumpId: eCARD_FUNCTION_TYPE.CHAOZHI_LIBAO,
};

/** Daily tasks. */
const ofTheDay = tasks(
  TaskShowType.SecondsKillWelfare,
  [
    [taskGoals.claimIncome, 3, goods(diamonds, 30), goods(goldChest, 1)],
    [taskGoals.fightQuickly, 2, goods(diamonds, 30), goods(experienceChest, 1)],
    [taskGoals.fightStages, 5, goods(ascensionPill, 30), goods(gold, 50_000)],
    [taskGoals.drawHeroes, 3, goods(diamonds, 50), goods(commonVoucher, 1)],
    [taskGoals.buyGold, 2, goods(gold, 100_000), goods(goldChest, 1)],
    [taskGoals.fightInArena, 3, goods(diamonds, 50), goods(ascensionPill, 30)],
  ],
  '今日',
);

/**
 * A goal with several targets takes one row for each, with its own id, such as 10 and 30 for
 * `claimIncome`. New rows at the end leave the existing ids alone.
 */
const supplies = tasks(TaskShowType.HayFirst, [
  [buyPacks, 2, goods(diamonds, 50), goods(goldChest, 2)],
  [taskGoals.claimIncome, 10, goods(diamonds, 50), goods(goldChest, 2)],
  [taskGoals.claimIncome, 30, goods(diamonds, 100), goods(goldChest, 5)],
  [taskGoals.fightQuickly, 5, goods(diamonds, 50), goods(experienceChest, 2)],
  [taskGoals.fightQuickly, 20, goods(diamonds, 150), goods(experienceChest, 5)],
  [taskGoals.buyGold, 10, goods(diamonds, 100), goods(gold, 500_000)],
  [taskGoals.buyGold, 30, goods(diamonds, 200), goods(gold, 1_000_000)],
  [taskGoals.winStages, 30, goods(diamonds, 100), goods(campaignChest, 2)],
  [taskGoals.winStages, 60, goods(diamonds, 200), goods(campaignChest, 5)],
]);

/**
 * The targets have different scales: numbers of draws, a level, a star and a power of 1,000,000.
 * They are passed on as they stand, without conversion.
 */
const army = tasks(TaskShowType.ManyArmy, [
  [taskGoals.drawHeroes, 10, goods(diamonds, 50), goods(commonVoucher, 2)],
  [taskGoals.drawHeroes, 30, goods(diamonds, 100), goods(commonVoucher, 5)],
  [taskGoals.drawHeroes, 60, goods(diamonds, 200), goods(rareVoucher, 2)],
  [taskGoals.drawHeroes, 120, goods(diamonds, 300), goods(rareVoucher, 5)],
  [taskGoals.bestHeroLevel, 20, goods(diamonds, 50), goods(heroExperience, 50_000)],
  [taskGoals.bestHeroLevel, 40, goods(diamonds, 100), goods(heroExperience, 200_000)],
  [taskGoals.bestHeroLevel, 60, goods(diamonds, 200), goods(ascensionPill, 200)],
  [taskGoals.bestHeroStar, 6, goods(diamonds, 200), goods(shardsOf5Stars, 10)],
  [taskGoals.reachPower, 1_000_000, goods(diamonds, 150), goods(shardsOf4Stars, 30)],
]);

/**
 * The bundle's product is defined in `payChannelRef` and used in `rechargeTypeRef_1001`. Both
 * build its key from `bundlePrice`, so they stay equal when the price changes. The bundle joins
 * the packs' rewards without adding them up, so diamonds appear in it three times, as 60, 300 and
 * 680.
 */
export default {
  rechargeRef: [
    { refId: 901, key: RechargeType.ServerOpenPreference },
    { refId: 1001, key: RechargeType.ServerOpenSeckill },
  ],

  payChannelRef: [
    {
      id: 4101,
      key: `gift_${bundlePrice}`,
      price: bundlePrice,
      vipExp: bundlePrice * 10,
      gmConsume: [goods(payVoucher, bundlePrice)],
    },
  ],

  rechargeTypeRef_901: market,
  rechargeTypeRef_1001: [
    ...bags.map(([refId, yuan, reward]) => ({ refId, goodsId: `pay_${yuan}`, count: 1, reward })),
    {
      refId: 10_010_104,
      goodsId: `gift_${bundlePrice}`,
      count: 1,
      reward: bags.flatMap(([, , reward]) => reward),
    },
  ],

  taskRef_14: ofTheDay,
  taskRef_15: supplies,
  taskRef_16: army,

  functionActOpenRef: [eventButton('RECHARGE_PREFERENCE', '特惠', 70)],
} satisfies Tables;
