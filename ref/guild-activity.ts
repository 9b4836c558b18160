import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { asks, type Deed, deeds, wordsOf } from './shared/deeds';
import { currency } from './shared/goods';
import { guildGoods } from './shared/guild-goods';

const { activity, merit } = guildGoods;
const { gold, diamonds } = Currency;
const highestLevel = 30;

/** Bonuses of the highest level in percent. */
const most = [
  [AttributeType.atk, 12],
  [AttributeType.maxHp, 12],
  [AttributeType.def, 9],
] as const;

/** Daily tasks, which give 100 points in all. */
const tasks: [deed: Deed, target: number, points: number, goods: number, amount: number][] = [
  [deeds.donate, 1, 25, gold, 20_000],
  [deeds.fightGuildEnemy, 2, 25, diamonds, 10],
  [deeds.fightInArena, 3, 15, gold, 20_000],
  [deeds.giveFriendship, 3, 10, gold, 20_000],
  [deeds.fightQuickly, 1, 10, gold, 20_000],
  [deeds.drawHeroes, 2, 15, diamonds, 10],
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

  guildTaskRef: tasks.map(([deed, target, points, refId, number], index) => {
    const { finishCondition, targetLocation } = asks(deed, target);
    return {
      taskRefId: 3_030_001 + index,
      desc: wordsOf(deed, target),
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
