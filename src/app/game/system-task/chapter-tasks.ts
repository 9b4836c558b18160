import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';

/** The tasks of a chapter of the manual in their order; none before the server has told of them. */
function tasksOf(manualId: number): CmdTaskVO[] {
  const tasks = DI.ModelMgr.ModelTask.getVoById(manualId)?.multiTaskVO?.vo ?? [];
  return tasks.toSorted((a, b) => a.taskRefId - b.taskRefId);
}

/** The task that the player is at: the first whose reward he has not taken, or else the last. */
export function currentTask(manualId: number): CmdTaskVO | undefined {
  const tasks = tasksOf(manualId);
  return tasks.find(({ status }) => status < TaskState.Finished) ?? tasks.at(-1);
}

/** Whether there is a reward to take. */
export const isReady = (manualId: number): boolean => currentTask(manualId)?.status === TaskState.Achieved;

export const isDone = (manualId: number): boolean => currentTask(manualId)?.status === TaskState.Finished;

/** Whether the player is beyond the first task. */
export const isAdvanced = (manualId: number): boolean => tasksOf(manualId)[0]?.status === TaskState.Finished;
