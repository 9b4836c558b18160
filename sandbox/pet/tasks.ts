import { TaskState } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import { finish, type Task, taskOf } from '#sandbox/task/tasks';

/**
 * Progress of the tasks of a beast or an illusion.
 *
 * @param list - ids of the tasks, such as "1,2"
 */
export function beastTasksIn(player: Player, list: string): Task[] {
  const ids = list ? list.split(',') : [];
  return ids.flatMap(id => {
    const { refId, finishCondition } = getRow('magicCubeTaskRef', id);
    const task = taskOf(player, refId, finishCondition);
    if (!task) return [];
    // Claimed tasks stay complete, even if the player loses heroes.
    return isFinished(task) ? { ...task, progress: finishCondition.target } : task;
  });
}

export function takeBeastReward(player: Player, tasks: readonly Task[], taskRefId: number) {
  finish(
    player,
    tasks.find(task => task.taskRefId === taskRefId),
  );
  return player.gain(getRow('magicCubeTaskRef', taskRefId).reward);
}

export function isFinished({ status }: Task): boolean {
  return status === TaskState.TaskState_Finished;
}
