import type { Goods } from '#app/ref/row-shapes';
import type { FairTables } from '#features/activity/fair/tables';
import type { fairGoods } from '#ref/shared/fair-goods';
import { goods } from '#ref/shared/goods';
import { goalColumns, goalText, type TaskGoal, taskGoals } from '#ref/shared/task-goals';
import { wareRow } from '#ref/shared/wares';
import type { Activity } from '#sandbox/events/activities';
import { type EventShopItem, shopItems } from '#sandbox/events/event-shop';
import { tasks } from '#sandbox/events/event-tasks';
import { festivalDays } from '#sandbox/festival/tables';

type FairGoods = (typeof fairGoods)[keyof typeof fairGoods];

interface Fair {
  names: FairTables;
  goods: FairGoods;
  /** Rows of `buttonSettings`. */
  button: readonly object[];
  /** Prefix of the shop items' ids. The first item is the main prize and lights the badge. */
  stall: number;
  wares: readonly Parameters<typeof wareRow>[3][];
}

/**
 * Returns the tables of a festival's market stall and kitchen. The stall sells items for coins. In the kitchen, players
 * make treats from flour and fillings, which they get for tasks.
 */
export function fairTables({ names, goods: own, button, stall, wares: shelf }: Fair): Activity['tables'] {
  const rows = shelf.map((ware, index) => wareRow(stall, index + 1, own.coin, ware));
  const price = [goods(own.flour, 2), goods(own.filling, 1)];
  const recipe = {
    shopRefId: stall * 1000,
    name: '',
    item: [goods(own.treat, 1)],
    price,
    amount: 0,
  };
  return {
    [names.settings]: [...button, { key: 'exchangeRewards', value: samplesOf(rows) }],
    [names.exchange]: shopItems(rows, { lightsBadge: row => row === rows[0] }),
    [names.materials]: tasks(materialTasks(own)),
    [names.recipes]: shopItems([recipe], { lightsBadge: () => true }),
  };
}

/** Returns one sample of each kind of goods, for the preview of the stall. */
function samplesOf(rows: readonly EventShopItem[]): Goods[] {
  const goods = rows.map(({ item }) => item[0]);
  return goods.filter(({ refId }, at) => goods.findIndex(other => other.refId === refId) === at);
}

/** A task and the flour and fillings that it gives. */
type MaterialTask = readonly [goal: TaskGoal, target: number, flour?: number, filling?: number];

const dailyTasks: readonly MaterialTask[] = [[taskGoals.logIn, 1]];
const rotatingTasks: readonly MaterialTask[] = [
  [taskGoals.fightQuickly, 1],
  [taskGoals.fightStages, 3],
  [taskGoals.drawHeroes, 5],
  [taskGoals.fightInArena, 2],
  [taskGoals.trainHeroes, 10],
  [taskGoals.fightInCopies, 2],
  [taskGoals.buyGold, 1],
  [taskGoals.forge, 3],
  [taskGoals.buyInShop, 2],
];
const rotatingPerDay = 3;
const paidTasks: readonly MaterialTask[] = [[taskGoals.recharge, 60, 10, 5]];

const materialTasks = ({ flour, filling }: FairGoods) =>
  Array.from({ length: festivalDays }, (_, index) => {
    const first = (index * rotatingPerDay) % rotatingTasks.length;
    const tasksOfDay = [...dailyTasks, ...rotatingTasks.slice(first, first + rotatingPerDay), ...paidTasks];
    return tasksOfDay.map(([goal, target, ofFlour = 2, ofFilling = 1], at) => ({
      taskRefId: (index + 1) * 100 + at,
      day: index + 1,
      sort: at + 1,
      name: goalText(goal, target),
      ...goalColumns(goal, target),
      reward: [goods(flour, ofFlour), goods(filling, ofFilling)],
    }));
  }).flat();
