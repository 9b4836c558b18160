import { TaskShowType } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { TaskRow } from '#app/ref/rows/task';

/** Daily, weekly and season tasks. */
export const riseTasks = [TaskShowType.QXJQ_Day, TaskShowType.QXJQ_Week, TaskShowType.QXJQ_Final] as const;

export type RiseTasks = (typeof riseTasks)[number];

export interface RiseTask {
  ref: TaskRow;
  /** `undefined` if the server doesn't list the task. */
  cmd: CmdTaskVO | undefined;
}
