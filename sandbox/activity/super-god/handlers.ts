/*
 * Runs a week-long contest in which completing a list of tasks earns a prize on top of their own
 * rewards. `prizeState` derives the state of the prize from the tasks and from `isWon`, and the
 * task list, the requests and the mail at the end rely on it. `isWon` records that the prize was
 * claimed, and `isOver` that the contest has been settled.
 */
import { TaskShowType } from '#app/enum/task';
import { TaskState } from '#app/generated/enums';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { settingOf } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { updateDisplay } from '#sandbox/events/displays';
import { isPlayerEventOn, playerEventTime } from '#sandbox/events/player-event-time';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import type { TaskLists } from '#sandbox/task/progress';
import { achievedTasks, finishTask, tasksOf } from '#sandbox/task/tasks';

const { TaskState_UnAccepted, TaskState_Achieved, TaskState_Finished } = TaskState;
const list = TaskShowType.SuperGod;

/** Begins on the player's second day. Completing all tasks within a week wins a special hero. */
const time = { from: 1, days: 7 };

const contests = playerState('superGod', () => ({ isWon: false, isOver: false }));

const prize = () => settingOf('taskConfigRef', 'weiWuRewards');

export const taskLists: TaskLists = {
  [list]: {
    // Stays open past the end until `afterRequest` has settled the contest, so that achieved tasks
    // can still be found for the mail.
    isOpen: player => player.world.seconds >= playerEventTime(player, time).start && !contests(player).isOver,
    // Gives 1 for the prize itself while it waits to be claimed, otherwise 0.
    claimableCount: player => Number(prizeState(player) === TaskState_Achieved),
  },
};

/** The button is displayed until the hero and all task rewards are claimed. */
export const displays: Displays = {
  ACT_SUPER_GOD(player) {
    const isDone = contests(player).isWon && !achievedTasks(player, list).length;
    return isPlayerEventOn(player, time) && !isDone
      ? { endTime: playerEventTime(player, time).end }
      : undefined;
  },
};

export default handlers({
  CmdTaskWeiwuListReqMsg(player) {
    if (!isPlayerEventOn(player, time)) refuse('活动已结束');
    return {
      task: tasksOf(player, list),
      status: prizeState(player),
      endTime: playerEventTime(player, time).end,
    };
  },

  CmdTaskWeiwuTakeRewardReqMsg(player) {
    if (contests(player).isWon) refuse('已领取');
    if (prizeState(player) !== TaskState_Achieved) refuse('请先完成全部任务');
    contests(player).isWon = true;
    player.gain(prize());
  },
});

/** Mails unclaimed rewards at the end. */
export function afterRequest(player: Player): void {
  const contest = contests(player);
  const { end } = playerEventTime(player, time);
  if (!contest.isOver && player.world.seconds >= end) {
    const isPrizeLeft = prizeState(player) === TaskState_Achieved;
    const rewards = achievedTasks(player, list).flatMap(task => finishTask(player, task));
    sendUnclaimedRewards(player, '魏武大帝', isPrizeLeft ? [...rewards, ...prize()] : rewards, '', end);
    // Closes the task list through `isOpen`, so it follows after the tasks have been read and
    // finished.
    contest.isOver = true;
  }
  updateDisplay(player, 'ACT_SUPER_GOD');
}

function prizeState(player: Player): TaskState {
  if (contests(player).isWon) return TaskState_Finished;
  const tasks = tasksOf(player, list);
  // A claimed task still counts, which relies on Finished having a higher number than Achieved.
  // Without the length check an empty list would earn the prize, as `every` is true for it.
  const isDone = tasks.length > 0 && tasks.every(({ status }) => status >= TaskState_Achieved);
  return isDone ? TaskState_Achieved : TaskState_UnAccepted;
}
