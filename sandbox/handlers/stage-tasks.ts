import { CmdRedPointType, TaskState } from '#app/generated/enums';
import { setBadge } from '../badges';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { finishTask, taskLists, tasksOf } from '../tasks';

export default handlers({
  CmdTaskListReqMsg: (player, { type }) => ({ task: type.flatMap(list => tasksOf(player, list)) }),

  /** Takes the reward of one task, or without one everything that can be taken of a list. */
  CmdTaskTakeRewardReqMsg(player, { taskRefId, taskType, highReward }) {
    if (highReward) refuse('暂未开放');
    const tasks = taskRefId ? [taskRefId] : achieved(player, taskType);
    return { reward: player.gain(tasks.flatMap(task => finishTask(player, task))) };
  },
});

/** Whoever has rewards to take is told so. */
export function afterRequest(player: Player): void {
  for (const list of taskLists) setBadge(player, CmdRedPointType.task, achieved(player, list).length, list);
}

function achieved(player: Player, list: number): number[] {
  return tasksOf(player, list)
    .filter(({ status }) => status === TaskState.TaskState_Achieved)
    .map(({ taskRefId }) => taskRefId);
}
