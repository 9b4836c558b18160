/*
 * Holds the contents of the dragon boat festival and turns them into the tables that its activity
 * serves. Compact tuples for prizes, tasks and charges are expanded by shared helpers or by the
 * maps below, under the names in boatTables. Two currencies tie the parts together: zongzi pay for
 * draws, tokens for bets, and logins and packs give both. Ids of race tasks and charge tiers are
 * positions in their lists, so a row inserted in the middle renumbers all that follow.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { BuyLimit } from '#app/enum/shop';
import { boatTables, betToken as token } from '#features/duanwu/table-names';
import { boatGoods } from '#ref/shared/duanwu-goods';
import { type GoodsPair, goods, goodsOfPairs } from '#ref/shared/goods';
import { ornamentGoods } from '#ref/shared/hero-ornament-goods';
import { beastStones } from '#ref/shared/pet-goods';
import { goalColumns, goalText, type TaskGoal, taskGoals } from '#ref/shared/task-goals';
import { type Activity, buttonSettings } from '#sandbox/events/activities';
import { tasks, tiers } from '#sandbox/events/event-tasks';
import { drawTasks, festivalLottery, festivalPacks, loginTasks } from '#sandbox/festival/tables';
import { Boats } from './boats';
import { incidents } from './incidents';

/**
 * Price of a draw, one each, as set by dragonBoatDrawCost below. It is also part of every charge
 * tier and every pack, so changing it affects all of these.
 */
const { zongzi } = boatGoods;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  campaignChest,
  shardsOf5Stars,
  choiceChest,
  rebirthStone,
  beastPill,
} = Item;
const tallyChest = 200362;

/** Prizes that players can select: guaranteed after this number of draws, and at most this many times. */
const wishes: readonly [draws: number, times: number, ...goods: GoodsPair][] = [
  [120, 2, HeroId.mengTian, 1],
  [100, 2, HeroId.zhangLiang, 1],
  [80, 3, rebirthStone, 10],
  [60, 5, shardsOf5Stars, 50],
  [50, 5, beastStones, 30],
  [40, 5, rareVoucher, 15],
  [40, 5, tallyChest, 5],
  [30, 8, ornamentGoods.casket, 5],
  [30, 8, choiceChest, 8],
];

/** Other prizes. The first ones are shown above the pot. */
const finds: readonly [weight: number, ...goods: GoodsPair][] = [
  [2, shardsOf5Stars, 20],
  [4, rebirthStone, 2],
  [6, rareVoucher, 3],
  [10, choiceChest, 2],
  [12, Currency.diamonds, 188],
  [50, beastPill, 10],
  [60, campaignChest, 2],
  [90, commonVoucher, 2],
  [120, ascensionPill, 30],
  [160, goldChest, 2],
];

/** Daily tasks that give tokens for bets. */
const raceTasks: readonly [goal: TaskGoal, target: number, tokens: number][] = [
  [taskGoals.logIn, 1, 3],
  [taskGoals.fightInArena, 3, 3],
  [taskGoals.drawHeroes, 5, 4],
];

/** Rewards for total payments, in diamonds. */
const charges: readonly [jade: number, ...goods: GoodsPair[]][] = [
  [60, [zongzi, 2], [goldChest, 10]],
  [300, [zongzi, 5], [commonVoucher, 10]],
  [980, [zongzi, 10], [ascensionPill, 300], [campaignChest, 10]],
  [1980, [zongzi, 15], [rareVoucher, 5]],
  [3280, [zongzi, 20], [shardsOf5Stars, 30]],
  [6480, [zongzi, 30], [rebirthStone, 5], [beastStones, 20]],
  [12_960, [zongzi, 50], [rebirthStone, 10], [shardsOf5Stars, 80]],
  [32_800, [zongzi, 88], [rebirthStone, 25], [shardsOf5Stars, 200], [rareVoucher, 50]],
];

/**
 * Ids start at 1: the charge of 60 becomes the tier with refId 1, number 60 and a reward of 2
 * zongzi and 10 gold chests, and the third race task becomes taskRefId 3 with target 5 and 4
 * tokens. All race tasks together give 3 + 3 + 4 = 10 tokens a day. Boats is an instance instead
 * of a list of rows, because it also computes the badge. The weights of finds add up to 514, so
 * they are relative shares, not percentages. The satisfies clause checks the shape but keeps the
 * exact keys.
 */
export const boatFestivalTables = {
  [boatTables.settings]: [
    ...buttonSettings('DuanWu', '活动_粽'),
    { key: 'dragonBoatDrawCost', value: [goods(zongzi, 1)] },
  ],
  [boatTables.boats]: new Boats(),
  [boatTables.incidents]: incidents,
  [boatTables.raceTasks]: tasks(
    raceTasks.map(([goal, target, tokens], index) => ({
      taskRefId: index + 1,
      sort: index + 1,
      name: goalText(goal, target),
      desc: goalText(goal, target),
      ...goalColumns(goal, target),
      reward: [goods(token, tokens)],
    })),
    { isDaily: true, givesAtOnce: true },
  ),
  [boatTables.prizes]: festivalLottery(zongzi, finds, wishes),
  [boatTables.drawTasks]: drawTasks(
    boatTables.prizes,
    [10, [commonVoucher, 5]],
    [30, [ascensionPill, 200]],
    [60, [rareVoucher, 3]],
    [100, [choiceChest, 5]],
    [150, [shardsOf5Stars, 30]],
    [200, [rebirthStone, 5]],
    [300, [shardsOf5Stars, 100]],
  ),
  [boatTables.login]: loginTasks(
    [[zongzi, 3]],
    [[token, 10]],
    [[zongzi, 5]],
    [[rareVoucher, 2]],
    [[token, 15]],
    [[zongzi, 8]],
    [[shardsOf5Stars, 50]],
  ),
  [boatTables.dailyPacks]: festivalPacks(
    BuyLimit.daily,
    [0, 1, [zongzi, 1], [token, 2]],
    [6, 1, [zongzi, 4], [goldChest, 5]],
    [30, 2, [zongzi, 12], [token, 10], [commonVoucher, 5]],
    [68, 2, [zongzi, 25], [token, 20], [ascensionPill, 300]],
    [128, 1, [zongzi, 48], [token, 35], [beastStones, 10]],
  ),
  [boatTables.packs]: festivalPacks(
    BuyLimit.inAll,
    [0, 1, [zongzi, 2], [goldChest, 3]],
    [30, 3, [zongzi, 15], [beastPill, 40]],
    [98, 2, [zongzi, 45], [rareVoucher, 5]],
    [198, 2, [zongzi, 90], [choiceChest, 10]],
    [328, 1, [zongzi, 160], [shardsOf5Stars, 80]],
    [648, 0, [zongzi, 330], [rebirthStone, 10]],
  ),
  [boatTables.tiers]: tiers(
    charges.map(([number, ...goods], index) => ({
      refId: index + 1,
      sort: index + 1,
      title: `累计充值${number}元宝`,
      number,
      reward: goodsOfPairs(goods),
    })),
  ),
} satisfies Activity['tables'];
