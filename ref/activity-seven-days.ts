/*
 * Defines two successive weeks of tasks, packs and point chests: the goals of a player's first
 * seven days and the maneuver that follows. Both weeks take the same path: `tasksOfDays` and
 * `giftsOfDays` expand the compact lists, and the export then renames the results to the columns
 * of each table. Rewards are functions of the day, so one line covers the whole week. `chestsOf`
 * turns point thresholds and goods into the chests that the points open.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { pointsOfStep } from '#features/activity/seven-days/rows';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { beastStones } from './shared/pet-goods';
import { chestsOf, type DayList, type DayOffer, giftsOfDays, tasksOfDays } from './shared/seven-days';
import { taskGoals } from './shared/task-goals';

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
  beastPill,
} = Item;

// ---- Tasks of the first seven days

const goals: DayList[] = [
  {
    name: '征战',
    goals: [
      [taskGoals.winStages, [8, 15, 22, 30, 38, 46, 55]],
      [taskGoals.fightQuickly, [1, 3, 6, 9, 13, 17, 22]],
      [taskGoals.claimIncome, [3, 8, 0, 0, 0, 0, 0]],
      [taskGoals.fightInArena, [0, 0, 5, 12, 20, 30, 42]],
    ],
    // Grows evenly: day 1 gives 30 diamonds and 30 pills, day 7 gives 90 and 210.
    reward: day => [goods(diamonds, 20 + 10 * day), goods(ascensionPill, 30 * day)],
  },
  {
    name: '养成',
    goals: [
      [taskGoals.reachLevel, [8, 13, 18, 22, 26, 30, 34]],
      [taskGoals.trainHeroes, [10, 30, 60, 100, 140, 190, 250]],
      [taskGoals.reachPower, [0, 60, 85, 105, 120, 140, 160].map(times => times * 10_000)],
      [taskGoals.forge, [0, 0, 3, 8, 15, 24, 35]],
      [taskGoals.raiseStars, [0, 1, 0, 0, 3, 0, 6]],
      [taskGoals.dismissHeroes, [0, 0, 1, 0, 0, 5, 0]],
    ],
    reward: day => [goods(gold, 30_000 * day), goods(heroExperience, 20_000 * day)],
  },
  {
    name: '招贤',
    goals: [
      [taskGoals.drawHeroes, [5, 15, 30, 45, 65, 85, 110]],
      [taskGoals.logInOnDays, [1, 2, 3, 4, 5, 6, 7]],
      [taskGoals.giveFriendship, [0, 2, 5, 9, 0, 0, 0]],
      [taskGoals.donate, [0, 0, 0, 1, 2, 4, 6]],
    ],
    // Rounding up raises the vouchers every other day: 2 on days 1 and 2, 3 on days 3 and 4, up to
    // 5 on day 7. The shards grow daily from 3 to 9.
    reward: day => [goods(commonVoucher, 1 + Math.ceil(day / 2)), goods(shardsOf4Stars, 2 + day)],
  },
];

/**
 * In each pack some goods stay fixed while others scale with the day. The second one holds 5
 * vouchers on any day, but 60 pills and 2 chests on day 1 against 420 and 14 on day 7.
 */
const goalGifts: DayOffer[] = [
  ['每日薄礼', 0, 60, day => [goods(commonVoucher, 1), goods(gold, 20_000 * day)]],
  [
    '攻城补给',
    180,
    480,
    day => [goods(commonVoucher, 5), goods(ascensionPill, 60 * day), goods(goldChest, 2 * day)],
  ],
  [
    '破城厚礼',
    680,
    1980,
    day => [goods(rareVoucher, 3), goods(shardsOf5Stars, 2 + day), goods(experienceChest, 5 * day)],
  ],
];

/**
 * Seven entries, as many as the targets in each list of `goals`; keep the two lengths equal, since
 * `tasksOfDays` combines them.
 */
const goalPrizes = [
  goods(commonVoucher, 5),
  goods(ascensionPill, 100),
  goods(goldChest, 5),
  goods(shardsOf4Stars, 15),
  goods(campaignChest, 5),
  goods(rareVoucher, 3),
  goods(shardsOf5Stars, 20),
];

// ---- Tasks of the following seven days

const maneuver: DayList[] = [
  {
    name: '沙场',
    goals: [
      [taskGoals.fightInArena, [5, 10, 16, 23, 30, 38, 46]],
      [taskGoals.fightInCopies, [2, 5, 9, 13, 18, 23, 28]],
      [taskGoals.climbTower, [2, 5, 9, 13, 18, 23, 28]],
    ],
    // Starts above the first week's combat reward: 50 diamonds and 140 pills on day 1, rising to
    // 110 and 380 on day 7.
    reward: day => [goods(diamonds, 40 + 10 * day), goods(ascensionPill, 100 + 40 * day)],
  },
  {
    name: '整军',
    goals: [
      [taskGoals.trainHeroes, [20, 50, 90, 140, 200, 270, 350]],
      [taskGoals.forge, [3, 7, 12, 18, 25, 33, 42]],
      [taskGoals.trainBeast, [3, 8, 14, 21, 29, 38, 48]],
    ],
    reward: day => [goods(beastPill, 10 + 5 * day), goods(beastStones, 1 + day)],
  },
  {
    name: '军务',
    goals: [
      [taskGoals.startVoyage, [2, 5, 9, 13, 17, 21, 25]],
      [taskGoals.donate, [1, 2, 3, 4, 5, 6, 7]],
      [taskGoals.hunt, [2, 5, 10, 16, 23, 31, 40]],
    ],
    // The two roundings take turns: `ceil` adds a voucher on odd days and `floor` a shard on even
    // days. Day 1 gives 3 and 1, day 2 gives 3 and 2, day 3 gives 4 and 2, and day 7 gives 6 and
    // 4.
    reward: day => [
      goods(commonVoucher, 2 + Math.ceil(day / 2)),
      goods(shardsOf5Stars, 1 + Math.floor(day / 2)),
    ],
  },
];

/**
 * The same layout as `goalGifts` with larger amounts; the last pack holds 12 five-star shards on
 * day 7, where its counterpart holds 9.
 */
const maneuverGifts: DayOffer[] = [
  ['犒军酒食', 0, 80, day => [goods(commonVoucher, 2), goods(gold, 40_000 * day)]],
  [
    '精兵军备',
    280,
    780,
    day => [goods(commonVoucher, 8), goods(ascensionPill, 100 * day), goods(beastPill, 10 * day)],
  ],
  [
    '大帅重赏',
    980,
    2980,
    day => [goods(rareVoucher, 5), goods(shardsOf5Stars, 5 + day), goods(campaignChest, 2 * day)],
  ],
];

const maneuverPrizes = [
  goods(ascensionPill, 200),
  goods(beastStones, 10),
  goods(commonVoucher, 10),
  goods(campaignChest, 8),
  goods(beastPill, 60),
  goods(rareVoucher, 5),
  goods(shardsOf5Stars, 30),
];

/**
 * Takes the number from the feature's own constant, so both help pages follow when it changes. The
 * chest thresholds below don't, and would have to be adjusted by hand.
 */
const rule = `每完成一项任务或购得一份礼包，得${pointsOfStep}点积分，积分足够可开启宝箱。`;

/**
 * Destructuring takes out `number`, `day`, `list` and `listName` so that they reach the rows only
 * under the column names of each table. The two task tables differ here: the list goes to `type`
 * in the first, but to `label` in the second, where `type` is fixed at 36 and the day becomes
 * text. The id bases keep the tasks apart: number 1 would become 20,010,001 and 36,000,001.
 */
export default {
  functionActOpenRef: [eventButton('SEVEN_DAY_GOAL', '目标', 20), eventButton('serverManeuver', '演武', 170)],

  sevenDayGoalTaskRef: tasksOfDays(goals, goalPrizes).map(({ number, day, list, listName, ...task }) => ({
    ...task,
    sevenDayGoalTaskRefId: 20_010_000 + number,
    days: day,
    type: list,
    typeName: listName,
  })),
  sevenDayGoalShopRef: giftsOfDays(goalGifts).map(({ number, ...gift }) => ({
    ...gift,
    sevenDayGoalShopRefId: number,
  })),
  sevenDayGoalPointRef: chestsOf([
    [80, goods(diamonds, 200), goods(commonVoucher, 10)],
    [180, goods(rareVoucher, 3), goods(ascensionPill, 300)],
    [300, goods(shardsOf4Stars, 60), goods(diamonds, 300)],
    [430, goods(rareVoucher, 5), goods(campaignChest, 10)],
    [580, goods(shardsOf5Stars, 50), goods(diamonds, 500)],
  ]),

  taskRef_36: tasksOfDays(maneuver, maneuverPrizes).map(({ number, day, list, listName, ...task }) => ({
    ...task,
    taskRefId: 36_000_000 + number,
    type: 36,
    signDesc: String(day),
    label: list,
    labelName: listName,
  })),
  sevenDayManeuverShopRef: giftsOfDays(maneuverGifts).map(({ number, ...gift }) => ({
    ...gift,
    sevenDayManeuverShopRefId: number,
  })),
  sevenDayManeuverPointRef: chestsOf([
    [80, goods(diamonds, 300), goods(commonVoucher, 15)],
    [180, goods(rareVoucher, 5), goods(beastStones, 20)],
    [300, goods(shardsOf5Stars, 25), goods(diamonds, 400)],
    [420, goods(rareVoucher, 8), goods(campaignChest, 15)],
    [560, goods(shardsOf5Stars, 50), goods(diamonds, 800)],
  ]),

  systemDescRef: [
    helpText(
      NormalInfoType.qirirenwu,
      '七日目标',
      '自来到之日起，每日开启一城的目标与礼包，已开启者直至活动结束仍可完成。',
      rule,
      '活动共八日。结束时已达成而未领取的奖励，将以邮件送达。',
    ),
    helpText(
      NormalInfoType.qiriyanwu,
      '七日演武',
      '七日目标之后，校场演武七日，每日开启新的任务与礼包。',
      '任务进度自演武首日起累计。',
      rule,
      '结束时已达成而未领取的奖励，将以邮件送达。',
    ),
  ],
} satisfies Tables;
