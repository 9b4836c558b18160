/*
 * Lists tasks, claims their rewards and opens the chests that daily points unlock. The points are
 * computed from today's finished daily tasks, and opening a chest doesn't spend them. A chest is
 * claimable while its points are reached and its id isn't among the opened ones of the day. Claims
 * mark the task or chest first and then pass the goods to `gain`; `afterRequest` copies the points
 * to the role and refreshes the badges.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType, TaskState } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { dailyState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsSince } from './actions';
import { type Claimables, dailyRewards, everyDay, type TaskLists, type TaskProgress } from './progress';
import { achievedTasks, endOf, finishTask, taskLists as lists, passOf, tasksOf } from './tasks';

type Chest = RefRow<'activeRewardRef'>;

const chests = dailyState('taskChests', () => ({ opened: [] as number[] }));

export const taskLists: TaskLists = {
  [TaskShowType.Daily]: {
    cycle: everyDay,
    expiryMail: false,
    // Chests aren't tasks, so `afterRequest` needs this number to add them to the badge.
    claimableCount: player => claimableChests(player).length,
  },
  [TaskShowType.Achievement]: { isStepwise: true },
};

export const claimables: Claimables = {
  dailyTasks: {
    ...dailyRewards,
    /** Includes the chests that the tasks' points would open. The points themselves expire. */
    rewards(player) {
      if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.RICHANGRENWU)) return [];
      const ids = achievedTasks(player, TaskShowType.Daily);
      // Achieved tasks count as if they were claimed: with 20 points and a waiting task worth 15,
      // a chest that needs 35 is included.
      const chests = claimableChests(player, pointsOf(player) + pointsFor(ids));
      return [
        ...rewardsOf(ids).filter(({ refId }) => refId !== Currency.activityPoints),
        ...chests.flatMap(({ reward }) => reward),
      ];
    },
  },
};

export const taskProgress: TaskProgress = {
  level: ({ role }) => role.level,
  power: ({ role }) => Number(role.power),
  /** Points of today. */
  activePoints: ({ role }) => role.activePoints,
  daysHere: (player, _condition, since) => actionsSince(player, 'day', since),
  // A tenfold summon weighs ten: 3 single and 2 tenfold requests make 23.
  heroesDrawn: (player, _condition, since) =>
    actionsSince(player, 'CmdSummonOnceReqMsg', since) +
    10 * actionsSince(player, 'CmdSummonTenTimesReqMsg', since),

  /** Number of battles of certain kinds, such as "3,17", regardless of the result. */
  battles(player, { condition }, since) {
    const { battles, duels } = player.world.rules;
    const kinds = String(condition).split(',');
    // One known kind is enough to show the task. If the rules have none of them, `undefined` hides
    // it, whereas 0 would list it without progress.
    if (!kinds.some(kind => kind in battles || kind in duels)) return undefined;
    return kinds.reduce((sum, kind) => sum + actionsSince(player, `battle ${kind}`, since), 0);
  },
};

export default handlers({
  // Answers for several lists at once, with the latest end, or 0 without lists, and the first pass
  // found. Fields from `info` come last and replace earlier ones of the same name.
  CmdTaskListReqMsg: (player, { type }) => ({
    task: type.flatMap(list => tasksOf(player, list)),
    activePoints: pointsOf(player),
    receivedActiveReward: chests(player).opened,
    endTime: Math.max(...type.map(list => endOf(player, list)), 0),
    info: type.map(list => passOf(player, list)).find(pass => pass),
    ...Object.assign({}, ...type.map(list => player.world.rules.taskLists[list]?.info?.(player))),
  }),

  /** Claims the reward of one task, or, without an id, everything that is claimable in a list. */
  CmdTaskTakeRewardReqMsg(player, { taskRefId, taskType, highReward }) {
    if (taskRefId) return { reward: player.gain(finishTask(player, taskRefId, highReward)) };
    // The ids are collected before anything is claimed, so a stepwise list yields one step of each
    // series per request.
    const achieved = achievedTasks(player, taskType, highReward);
    const rewards = achieved.flatMap(task => finishTask(player, task, highReward));
    // The claimed tasks may have given enough points for more chests.
    const waiting = taskType === TaskShowType.Daily ? claimableChests(player) : [];
    return { reward: player.gain([...rewards, ...waiting.flatMap(chest => open(player, chest))]) };
  },

  CmdTaskActiveRewardReqMsg(player, { rewardRefId }) {
    const chest = getRow('activeRewardRef', rewardRefId, 'activeRewardRefId');
    const { opened } = chests(player);
    // Has to precede the check of points: `claimableChests` leaves out opened chests, which would
    // then be refused for too few points.
    if (opened.includes(rewardRefId)) refuse('奖励已领取');
    // `includes` compares objects, so `getRow` and `rows` have to return the same row object.
    if (!claimableChests(player).includes(chest)) refuse('活跃度不足');
    player.gain(open(player, chest));
    return { receivedActiveReward: opened };
  },
});

/** Counts the claimable rewards of each list on its badge. */
export function afterRequest(player: Player): void {
  // Has to come before the loop, where tasks of type `activePoints` read this field.
  player.role.activePoints = pointsOf(player);
  for (const list of lists) {
    // A task counts twice if both its own reward and that of the pass are waiting.
    const waiting = [...achievedTasks(player, list), ...achievedTasks(player, list, true)];
    const others = player.world.rules.taskLists[list]?.claimableCount?.(player) ?? 0;
    setBadge(player, CmdRedPointType.task, waiting.length + others, list);
  }
}

// ---- Chests for daily points

/** Today's points: the sum of the completed daily tasks. */
function pointsOf(player: Player): number {
  const finished = tasksOf(player, TaskShowType.Daily).filter(
    ({ status }) => status === TaskState.TaskState_Finished,
  );
  return pointsFor(finished.map(({ taskRefId }) => taskRefId));
}

const rewardsOf = (tasks: readonly number[]): Goods[] =>
  tasks.flatMap(id => getRow('taskRef_2', id, 'taskRefId').reward);

const pointsFor = (tasks: readonly number[]): number =>
  rewardsOf(tasks)
    .filter(({ refId }) => refId === Currency.activityPoints)
    .reduce((points, { number }) => points + number, 0);

function claimableChests(player: Player, points = pointsOf(player)): Chest[] {
  const { opened } = chests(player);
  return rows('activeRewardRef').rows.filter(
    ({ activeRewardRefId, needActive }) =>
      points >= needActive[0].number && !opened.includes(activeRewardRefId),
  );
}

/**
 * Only marks the chest. The caller has to hand the returned goods to `gain`.
 */
function open(player: Player, { activeRewardRefId, reward }: Chest): readonly Goods[] {
  chests(player).opened.push(activeRewardRefId);
  return reward;
}
