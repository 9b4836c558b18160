import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { stageId } from './shared/chapters';
import { eventButton } from './shared/event-button';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';

const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;
const { caoCao } = HeroId;
const lastStage = 40;

const tasks: readonly (readonly [goal: TaskGoal, target: number, refId: number, number: number])[] = [
  [
    {
      text: `通关主线${lastStage}关`,
      type: 'finishTargetStageCount',
      condition: stageId(lastStage),
      jumpId: eCARD_FUNCTION_TYPE.ZHENGZHAN,
    },
    1,
    rareVoucher,
    5,
  ],
  [taskGoals.drawHeroes, 80, shardsOf5Stars, 20],
  [taskGoals.reachLevel, 30, ascensionPill, 500],
];

export default {
  functionActOpenRef: [eventButton('ACT_SUPER_GOD', '神将', 150)],

  taskConfigRef: [
    { key: 'showHero', value: `${caoCao}_1_5` },
    {
      key: 'weiWuRewards',
      value: [
        { refId: caoCao, number: 1 },
        { refId: Currency.diamonds, number: 500 },
      ],
    },
  ],

  taskRef_13: tasks.map(([goal, target, refId, number], index) => ({
    taskRefId: 13_001 + index,
    type: TaskShowType.SuperGod,
    name: goalText(goal, target),
    reward: [{ refId, number }],
    ...goalColumns(goal, target),
  })),
} satisfies Tables;
