import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { type GoodsPair, goods, goodsOfPairs } from '#ref/shared/goods';
import { soulGoods } from '#ref/shared/soul-recruit-goods';
import { goalColumns, goalText, type TaskGoal, taskGoals } from '#ref/shared/task-goals';
import type { EventTask } from '#sandbox/events/event-tasks';
import { soulFire } from './soul-fire';

const { banner, jade, fire } = soulGoods;
const {
  rareVoucher,
  ascensionPill,
  goldChest,
  campaignChest,
  shardsOf5Stars,
  choiceChest,
  refiningStone,
  luckyCharm,
} = Item;

const callSouls: TaskGoal = {
  text: '招募魂将#次',
  type: 'soulsCalled',
  jumpId: eCARD_FUNCTION_TYPE.soulRecruit,
};

const task = (taskRefId: number, goal: TaskGoal, target: number, ...goods: GoodsPair[]) => ({
  taskRefId,
  sort: taskRefId,
  name: goalText(goal, target),
  count: target,
  ...goalColumns(goal, target),
  reward: goodsOfPairs(goods),
});

/** Daily tasks. Most of them give points for the boxes. */
export const dailyTasks: readonly EventTask[] = [
  task(101, taskGoals.logIn, 1, [fire, 20], [banner, 1]),
  task(102, taskGoals.fightQuickly, 2, [fire, 20], [goldChest, 2]),
  task(103, taskGoals.fightInArena, 3, [fire, 20], [jade, 10]),
  task(104, taskGoals.fightInCopies, 2, [fire, 20], [ascensionPill, 20]),
  task(105, taskGoals.drawHeroes, 10, [fire, 20], [jade, 10]),
  task(106, callSouls, 5, [banner, 1], [jade, 20]),
];

/** Boxes at equal distances on the progress bar. */
export const boxes: readonly EventTask[] = [
  [goods(goldChest, 5), goods(jade, 30)],
  [goods(banner, 3), goods(campaignChest, 5)],
  [goods(rareVoucher, 5), goods(jade, 80)],
  [goods(banner, 5), goods(luckyCharm, 3)],
  [goods(banner, 10), goods(shardsOf5Stars, 20)],
].map((reward, index) => {
  const target = (index + 1) * 120;
  return {
    taskRefId: index + 1,
    name: `积分达到${target}`,
    count: target,
    finishCondition: { type: soulFire.type, target },
    reward,
  };
});

/** Tasks that unlock the pack of the same number, and have a reward of their own. */
export const giftTasks: readonly EventTask[] = [
  task(201, taskGoals.logInOnDays, 2, [banner, 2]),
  task(202, callSouls, 20, [jade, 60]),
  task(203, callSouls, 60, [choiceChest, 3]),
  task(204, taskGoals.logInOnDays, 5, [banner, 5]),
  task(205, callSouls, 120, [refiningStone, 100]),
];

/** Tasks that unlock treasures. */
export const unlockTaskRows: readonly Omit<EventTask, 'reward'>[] = [
  task(1, callSouls, 10),
  task(2, taskGoals.logInOnDays, 3),
  task(3, callSouls, 30),
  task(4, taskGoals.drawHeroes, 50),
  task(5, callSouls, 60),
  task(6, taskGoals.recharge, 680),
  task(7, callSouls, 100),
];

/** The treasures, and the numbers of the tasks that unlock them. Those without one are always available. */
const treasureRows: readonly [refId: number, number: number, wish?: number][] = [
  [choiceChest, 3],
  [Currency.diamonds, 500],
  [rareVoucher, 5, 1],
  [refiningStone, 100, 2],
  [banner, 8, 3],
  [luckyCharm, 5, 4],
  [shardsOf5Stars, 25, 5],
  [banner, 15, 6],
  [900402, 50, 7],
];

export const treasures = treasureRows.map(([refId, number, wish], index) => ({
  refId: index + 1,
  taskRefId: wish,
  desc: unlockTaskRows.find(({ taskRefId }) => taskRefId === wish)?.name ?? '人人可选',
  reward: [goods(refId, number)],
}));
