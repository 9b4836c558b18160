/*
 * Expands short series of goals into single achievement rows, one for each step. Personal and
 * guild achievements go through the same function and differ in the list number, which separates
 * their ids, and in the table that receives them.
 */
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { guildGoods } from './shared/guild-goods';
import { helpText } from './shared/help-text';

const { warCoin, merit } = guildGoods;

/** A series of tasks. The name contains # in place of the number. */
type Series = readonly [name: string, type: string, steps: readonly number[]];

const own: readonly Series[] = [
  ['参加联盟争霸#场', 'warsFought', [1, 5, 20]],
  ['累计夺得#颗星', 'warStars', [3, 15, 60, 200]],
  ['攻破据点#次', 'warVictories', [1, 10, 50]],
  ['成功防守#次', 'warDefences', [1, 5, 20]],
];

const together: readonly Series[] = [
  ['联盟参加争霸#场', 'guildWarsFought', [1, 5, 20]],
  ['联盟累计夺得#颗星', 'guildWarStars', [10, 50, 200, 600]],
  ['联盟争霸获胜#场', 'guildWarsWon', [1, 5, 15]],
];

/**
 * Rewards depend on the position of a step, not on its target: the fourth step of any series gives
 * 400 war coins, 200 diamonds and 600 merit.
 */
function tasks(list: TaskShowType, series: readonly Series[]) {
  // The fourth step of the second series ends in 014. Each series has room for ten steps; an
  // eleventh would take the first id of the next series. Inserting a series or a step before
  // others shifts the ids of those that follow.
  return series.flatMap(([name, type, steps], at) =>
    steps.map((target, step) => ({
      taskRefId: list * 1000 + at * 10 + step + 1,
      type: list,
      name: name.replace('#', String(target)),
      finishCondition: { type, target },
      reward: [
        { refId: warCoin, number: 100 * (step + 1) },
        { refId: Currency.diamonds, number: 50 * (step + 1) },
        { refId: merit, number: 150 * (step + 1) },
      ],
    })),
  );
}

export default {
  taskRef_39: tasks(TaskShowType.Guildwar, own),
  taskRef_40: tasks(TaskShowType.GuildwarGuild, together),

  systemDescRef: [
    helpText(
      NormalInfoType.lianmengzhengbachengjiu,
      '争霸成就',
      '个人成就记录主公历次争霸的战功，联盟成就由全盟共同达成。',
      '每项成就的奖励，每位主公只可领取一次。',
    ),
  ],
} satisfies Tables;
