import { Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { asks, type Deed, deeds, wordsOf } from './shared/deeds';
import { eventButton } from './shared/event-button';

/** Tasks with the number of draws that they give, a hundred in all. */
const tasks: readonly (readonly [deed: Deed, target: number, summons: number])[] = [
  [deeds.comeToday, 1, 5],
  [deeds.winStages, 10, 5],
  [deeds.rise, 12, 5],
  [deeds.fightQuickly, 5, 5],
  [deeds.trainHeroes, 50, 5],
  [deeds.winStages, 25, 10],
  [deeds.fightInArena, 10, 5],
  [deeds.comeEveryDay, 3, 10],
  [deeds.growStrong, 600_000, 10],
  [deeds.rise, 25, 10],
  [deeds.winStages, 45, 15],
  [deeds.comeEveryDay, 7, 15],
];

export default {
  functionActOpenRef: [eventButton('SUMMON_HUNDRED', '招募', 110)],
  taskTypeRef: [{ refId: TaskShowType.SummonHundred, key: 'SummonHundred' }],
  taskRef_12: tasks.map(([deed, target, summons], index) => ({
    taskRefId: 12_001 + index,
    type: TaskShowType.SummonHundred,
    name: wordsOf(deed, target),
    reward: [{ refId: Item.commonVoucher, number: summons }],
    ...asks(deed, target),
  })),
} satisfies Tables;
