import { Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { asks, type Deed, deeds } from './shared/deeds';
import { eventButton } from './shared/event-button';

const perTenThousand = 10_000;

/** What is asked for, with # in the place of the number, and how many summons it brings: a hundred in all. */
const tasks: readonly (readonly [
  name: string,
  deed: Deed,
  target: number,
  summons: number,
  unit?: number,
])[] = [
  ['登录游戏', deeds.comeEveryDay, 1, 5],
  ['通关主线#关', deeds.winStages, 10, 5],
  ['君主达到#级', deeds.rise, 12, 5],
  ['快速作战#次', deeds.fightQuickly, 5, 5],
  ['提升武将等级#次', deeds.trainHeroes, 50, 5],
  ['通关主线#关', deeds.winStages, 25, 10],
  ['挑战擂台#次', deeds.fightInArena, 10, 5],
  ['累计登录#天', deeds.comeEveryDay, 3, 10],
  ['队伍战力达到#万', deeds.growStrong, 60, 10, perTenThousand],
  ['君主达到#级', deeds.rise, 25, 10],
  ['通关主线#关', deeds.winStages, 45, 15],
  ['累计登录#天', deeds.comeEveryDay, 7, 15],
];

export default {
  functionActOpenRef: [eventButton('SUMMON_HUNDRED', '招募', 110)],
  taskTypeRef: [{ refId: TaskShowType.SummonHundred, key: 'SummonHundred' }],
  taskRef_12: tasks.map(([name, deed, target, summons, unit = 1], index) => ({
    taskRefId: 12_001 + index,
    type: TaskShowType.SummonHundred,
    name: name.replace('#', String(target)),
    reward: [{ refId: Item.commonVoucher, number: summons }],
    ...asks(deed, target * unit),
  })),
} satisfies Tables;
