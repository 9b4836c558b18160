/*
 * Lets guild members finish daily tasks for activity goods and spend those goods on a personal
 * activity level. The goods a player holds are the weekly balance; a separate daily counter adds
 * up what tasks gave today and doesn't fall when goods are spent. Each request handler starts with
 * `checkWeek`, which turns away players without a guild and clears the balance of an earlier week,
 * so old points can't pay for a level.
 */
import { CmdRedPointType, TaskState } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { guildGoods } from '#ref/shared/guild-goods';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { setBadge } from '#sandbox/red-dot/badges';
import { type Claimables, dailyRewards } from '#sandbox/task/progress';
import { finish, type Task, taskOf } from '#sandbox/task/tasks';
import { findGuildOf, guildOf } from './guild';

const { activity } = guildGoods;

const earned = dailyState('guild activity today', () => ({ points: 0 }));
/** Start of the week in which the player earned the current points. */
const weeks = playerState('guild activity week', () => ({ start: 0 }));

export default handlers({
  CmdGuildActiveInfoReqMsg(player) {
    checkWeek(player);
    return {
      activeLevel: player.role.guildPlayerActiveLevel,
      dailyActivePoint: earned(player).points,
      weeklyActivePoint: player.count(activity),
      task: tasksOf(player),
    };
  },

  /** Each member has an activity level, which stays when the player changes guilds. */
  CmdGuildActiveLevelUpReqMsg(player) {
    checkWeek(player);
    const { role } = player;
    if (!findRow('guildActiveRef', role.guildPlayerActiveLevel + 1)) refuse('已达最高等级');
    // The price stands in the row of the current level, so it has to be read before the level goes
    // up: rising from 3 to 4 costs what row 3 says, and row 4 only has to exist.
    player.pay(getRow('guildActiveRef', role.guildPlayerActiveLevel).cost);
    role.guildPlayerActiveLevel++;
    refreshHeroes(player);
    return { activeLevel: role.guildPlayerActiveLevel, rewards: { tlCmdGoods: [] } };
  },

  CmdGuildTaskTakeRewardReqMsg(player, { refId }) {
    checkWeek(player);
    // `find` gives `undefined` if the id matches none of today's tasks, and `finish` receives that
    // as it is.
    finish(
      player,
      tasksOf(player).find(({ taskRefId }) => taskRefId === refId),
    );
    const { reward } = getRow('guildTaskRef', refId, 'taskRefId');
    // A reward with 20 activity goods adds 20 here and, through `gain`, 20 to the weekly balance.
    // A reward without them adds 0.
    earned(player).points += reward.find(goods => goods.refId === activity)?.number ?? 0;
    return { refId, reward: player.gain(reward) };
  },
});

export const claimables: Claimables = {
  guildTasks: {
    ...dailyRewards,
    rewards: player =>
      findGuildOf(player)
        ? achievedTasks(player).flatMap(id => getRow('guildTaskRef', id, 'taskRefId').reward)
        : [],
  },
};

/** Lights the badge if the player can claim a reward or raise the activity level. */
export function afterRequest(player: Player): void {
  const hasGuild = !!findGuildOf(player);
  // `checkWeek` refuses players without a guild, so it may only run behind this test.
  if (hasGuild) checkWeek(player);
  setBadge(player, CmdRedPointType.guild_active, hasGuild ? claimableCount(player) : 0);
}

/** Refuses players without a guild. Resets the points at the beginning of a week. */
function checkWeek(player: Player): void {
  guildOf(player);
  const week = weeks(player);
  const start = TimeUtil.getWeekDay(player.world.now, 1);
  // The stored start is 0 at first, so a player's first visit also takes the reset path.
  if (week.start === start) return;
  week.start = start;
  const left = player.count(activity);
  if (left) player.pay({ refId: activity, number: left });
}

function claimableCount(player: Player): number {
  const level = player.role.guildPlayerActiveLevel;
  const [price] = getRow('guildActiveRef', level).cost;
  // With 120 points, a price of 100, a next level and two achieved tasks, the badge count is 3.
  const canRise = !!findRow('guildActiveRef', level + 1) && player.count(activity) >= price.number;
  return achievedTasks(player).length + Number(canRise);
}

const achievedTasks = (player: Player): number[] =>
  tasksOf(player)
    .filter(({ status }) => status === TaskState.TaskState_Achieved)
    .map(({ taskRefId }) => taskRefId);

/** The guild tasks, whose progress restarts every day. */
function tasksOf(player: Player): Task[] {
  const today = player.world.today;
  return rows('guildTaskRef').rows.flatMap(
    ({ taskRefId, finishCondition }) => taskOf(player, taskRefId, finishCondition, today) ?? [],
  );
}
