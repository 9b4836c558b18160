import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { asks, type Deed, deeds } from './shared/deeds';
import { currency } from './shared/goods';
import { guildGoods } from './shared/guild-goods';

const { activity, merit } = guildGoods;
const { gold, diamonds } = Currency;
const highestLevel = 30;

/** So many percent of each does the highest level add. */
const most = [
  [AttributeType.atk, 12],
  [AttributeType.maxHp, 12],
  [AttributeType.def, 9],
] as const;

/** Done anew every day: together they give 100 points. */
const tasks: [desc: string, deed: Deed, target: number, points: number, goods: number, amount: number][] = [
  ['为联盟捐献1次', deeds.donate, 1, 25, gold, 20_000],
  ['讨伐联盟敌将2次', deeds.fightGuildEnemy, 2, 25, diamonds, 10],
  ['在竞技场挑战3次', deeds.fightInArena, 3, 15, gold, 20_000],
  ['向好友赠送友情点3次', deeds.giveFriendship, 3, 10, gold, 20_000],
  ['快速作战1次', deeds.fightQuickly, 1, 10, gold, 20_000],
  ['招募武将2次', deeds.drawHeroes, 2, 15, diamonds, 10],
];

export default {
  sundriesRef: [currency(activity, 'guildActivePoint', '联盟活跃', 3, '完成联盟任务所得，每周一重新累积。')],

  guildActiveRef: numbers(0, highestLevel).map(refId => ({
    refId,
    effect: most.map(([type, percent]) => ({
      type,
      addValue: Math.round((percent * 100 * refId) / highestLevel),
    })),
    cost: [{ refId: activity, number: Math.min(50 + 20 * refId, 600) }],
  })),

  guildTaskRef: tasks.map(([desc, deed, target, points, refId, number], index) => {
    const { finishCondition, targetLocation } = asks(deed, target);
    return {
      taskRefId: 3_030_001 + index,
      desc,
      finishCondition,
      targetLocation,
      reward: [
        { refId: activity, number: points },
        { refId: merit, number: points },
        { refId, number },
      ],
    };
  }),
} satisfies Tables;
