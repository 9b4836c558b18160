import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { stageId } from './shared/chapters';
import { asks, type Deed, deeds, wordsOf } from './shared/deeds';
import { eventButton } from './shared/event-button';

const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;
const { caoCao } = HeroId;
const lastStage = 40;

const tasks: readonly (readonly [deed: Deed, target: number, refId: number, number: number])[] = [
  [
    {
      words: `通关主线${lastStage}关`,
      type: 'finishTargetStageCount',
      condition: stageId(lastStage),
      way: eCARD_FUNCTION_TYPE.ZHENGZHAN,
    },
    1,
    rareVoucher,
    5,
  ],
  [deeds.drawHeroes, 80, shardsOf5Stars, 20],
  [deeds.rise, 30, ascensionPill, 500],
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

  taskRef_13: tasks.map(([deed, target, refId, number], index) => ({
    taskRefId: 13_001 + index,
    type: TaskShowType.SuperGod,
    name: wordsOf(deed, target),
    reward: [{ refId, number }],
    ...asks(deed, target),
  })),
} satisfies Tables;
