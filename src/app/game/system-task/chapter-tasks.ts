import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';

/** Returns the tasks of a manual's chapter, sorted; an empty list until the server has sent them. */
function tasksOf(manualId: number): CmdTaskVO[] {
  const tasks = DI.ModelMgr.ModelTask.getVoById(manualId)?.multiTaskVO?.vo ?? [];
  return tasks.toSorted((a, b) => a.taskRefId - b.taskRefId);
}

/** Returns the first task whose reward isn't claimed, or the last one. */
export function currentTask(manualId: number): CmdTaskVO | undefined {
  const tasks = tasksOf(manualId);
  return tasks.find(({ status }) => status < TaskState.Finished) ?? tasks.at(-1);
}

/** Whether the chapter has a reward to claim. */
export const isReady = (manualId: number): boolean => currentTask(manualId)?.status === TaskState.Achieved;

export const isDone = (manualId: number): boolean => currentTask(manualId)?.status === TaskState.Finished;

/** Whether the first task's reward is claimed. */
export const isAdvanced = (manualId: number): boolean => tasksOf(manualId)[0]?.status === TaskState.Finished;
