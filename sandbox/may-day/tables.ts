/*
 * Defines the tables of the May Day event, keyed by table name. Two items tie them together: the
 * hook pays for draws in the festival lottery, and the ticket is spent in the pond. Login rewards,
 * packs and recharge tiers hand out both, while the daily tasks give tickets only. Some tables
 * also depend on each other by name: the draw tasks refer to the lottery, and the second login
 * track opens with a purchase from the unlock pack.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { BuyLimit } from '#app/enum/shop';
import { MayDayRefName as names } from '#features/mayDay/table-names';
import { smithyGoods } from '#ref/shared/equip-goods';
import { festivalGoods } from '#ref/shared/festival-goods';
import { type GoodsPair, goods, goodsOfPairs } from '#ref/shared/goods';
import { charcoal, drawings, ore } from '#ref/shared/lord-goods';
import { goalColumns, goalText, type TaskGoal, taskGoals } from '#ref/shared/task-goals';
import { type Activity, buttonSettings } from '#sandbox/events/activities';
import { EventContext } from '#sandbox/events/event-table';
import { tasks } from '#sandbox/events/event-tasks';
import { packs } from '#sandbox/events/packs';
import { drawTasks, festivalLottery, festivalPacks, festivalTiers } from '#sandbox/festival/tables';
import { Pond, pondPrizes } from './pond';

/**
 * The hook appears both in the `drawCost` setting and as the first argument of the lottery, so a
 * change of the draw item has to reach both. The ticket given by the tasks must likewise be the
 * one passed to `Pond`, which takes it as payment.
 */
const { hook, luckyTicket: ticket } = festivalGoods;
const { diamonds } = Currency;
const { commonVoucher, rareVoucher, goldChest, shardsOf5Stars, refiningStone, luckyCharm } = Item;

/** Rewards of each day: the free one, and those for players who have bought the rest. */
const days: readonly [free: GoodsPair, ...high: GoodsPair[]][] = [
  [
    [ore, 20],
    [diamonds, 300],
    [refiningStone, 30],
  ],
  [
    [charcoal, 30],
    [hook, 5],
    [smithyGoods.tempering, 10],
  ],
  [
    [hook, 2],
    [drawings, 10],
  ],
  [
    [refiningStone, 30],
    [hook, 8],
    [luckyCharm, 5],
  ],
  [
    [ticket, 3],
    [smithyGoods.fire, 3],
  ],
  [
    [drawings, 5],
    [hook, 10],
    [ore, 200],
  ],
  [
    [hook, 5],
    [smithyGoods.certain, 10],
    [shardsOf5Stars, 80],
  ],
];

/**
 * The pack that opens the second login track. It is limited to one purchase in all and also gives
 * 680 diamonds. It has its own constant because it serves both as a table and as the source for
 * `hasHighTrack`.
 */
const unlock = packs([
  { refId: 1, goodsId: 'pay_68', count: 1, buyType: BuyLimit.inAll, reward: [goods(diamonds, 680)] },
]);

/** Daily tasks that give tickets for the pond. */
const ticketTasks: readonly [goal: TaskGoal, target: number, tickets: number][] = [
  [taskGoals.logIn, 1, 1],
  [{ text: '活跃达到#', type: 'activePoints', jumpId: eCARD_FUNCTION_TYPE.RICHANGRENWU }, 60, 2],
  [taskGoals.forge, 1, 1],
  [taskGoals.recharge, 60, 3],
];

/**
 * Task ids and targets come from positions in the lists above, so inserting a row in the middle
 * renumbers those after it. The first row of `days` becomes task 1 with target 1: 20 ore is the
 * free reward, and 300 diamonds with 30 refining stones form the high one. The rows of
 * `ticketTasks` are numbered the same way and together give 1 + 2 + 1 + 3 = 7 tickets a day.
 */
export const labourTables = {
  [names.labourConfigRef]: [
    ...buttonSettings('laodongguangrong2', '活动_田'),
    { key: 'drawCost', value: [goods(hook, 1)] },
  ],
  [names.labourLoginTaskRef]: tasks(
    days.map(([free, ...high], index) => ({
      taskRefId: index + 1,
      name: `累计登录${index + 1}天`,
      finishCondition: { type: 'daysHere', target: index + 1 },
      reward: goodsOfPairs([free]),
      highReward: goodsOfPairs(high),
    })),
    {
      // The context received here belongs to the login table, so a new one is built with the name
      // of the recharge table, under which the purchases are looked up. The player and run stay
      // the same. Any purchase in that list is enough, and no particular pack id is checked.
      hasHighTrack: ({ player, run }) =>
        unlock.list(new EventContext(player, run, names.labourLoginRechargeRef)).bought().length > 0,
    },
  ),
  [names.labourLoginRechargeRef]: unlock,
  [names.labourLuckyRef]: new Pond(pondPrizes, ticket),
  [names.labourLuckyTaskRef]: tasks(
    ticketTasks.map(([goal, target, tickets], index) => ({
      taskRefId: index + 1,
      name: `${goalText(goal, target)}，得${tickets}张`,
      ...goalColumns(goal, target),
      reward: [goods(ticket, tickets)],
    })),
    { isDaily: true, givesAtOnce: true },
  ),
  [names.labourDrawRewardRef]: festivalLottery(
    hook,
    [
      [3, smithyGoods.fire, 1],
      [4, luckyCharm, 3],
      [8, smithyGoods.tempering, 5],
      [10, drawings, 5],
      [15, diamonds, 188],
      [50, refiningStone, 10],
      [60, commonVoucher, 2],
      [100, charcoal, 10],
      [120, ore, 10],
      [160, goldChest, 2],
    ],
    [
      [120, 2, smithyGoods.certain, 20],
      [90, 3, smithyGoods.fire, 15],
      [70, 3, shardsOf5Stars, 60],
      [50, 5, luckyCharm, 20],
      [40, 5, smithyGoods.tempering, 50],
      [40, 5, rareVoucher, 15],
      [30, 8, drawings, 30],
      [30, 8, refiningStone, 80],
      [20, 10, ore, 150],
    ],
  ),
  [names.labourDrawTaskRef]: drawTasks(
    names.labourDrawRewardRef,
    [10, [ore, 50]],
    [30, [charcoal, 100]],
    [60, [refiningStone, 60]],
    [100, [drawings, 20]],
    [150, [luckyCharm, 15]],
    [200, [smithyGoods.fire, 8]],
    [300, [smithyGoods.certain, 10]],
  ),
  [names.labourDailyRechargeRef]: festivalPacks(
    BuyLimit.daily,
    [0, 1, [hook, 1], [ore, 5]],
    [6, 1, [hook, 4], [charcoal, 10]],
    [30, 2, [hook, 12], [ticket, 2], [refiningStone, 20]],
    [68, 2, [hook, 25], [ticket, 5], [drawings, 10]],
    [128, 1, [hook, 48], [ticket, 8], [smithyGoods.tempering, 12]],
  ),
  [names.labourRechargeRef]: festivalPacks(
    BuyLimit.inAll,
    [0, 1, [hook, 2], [goldChest, 3]],
    [30, 3, [hook, 15], [ore, 100]],
    [98, 2, [hook, 45], [smithyGoods.tempering, 20]],
    [198, 2, [hook, 90], [luckyCharm, 15]],
    [328, 1, [hook, 160], [smithyGoods.fire, 10]],
    [648, 0, [hook, 330], [smithyGoods.certain, 15]],
  ),
  [names.labourRechargeAccumRef]: festivalTiers(
    [6, [hook, 2], [ore, 50]],
    [30, [hook, 5], [charcoal, 60]],
    [98, [hook, 10], [refiningStone, 60], [ticket, 3]],
    [198, [hook, 15], [drawings, 20]],
    [328, [hook, 20], [smithyGoods.tempering, 30], [rareVoucher, 5]],
    [648, [hook, 30], [luckyCharm, 30], [shardsOf5Stars, 30]],
    [1298, [hook, 50], [smithyGoods.fire, 20], [shardsOf5Stars, 80]],
    [3280, [hook, 88], [smithyGoods.certain, 50], [shardsOf5Stars, 200]],
  ),
} satisfies Activity['tables'];
