import { TaskShowType } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { TaskRow } from '#app/ref/rows/task';

/** Tasks of the day, of the week, and of the whole season. */
export const riseTasks = [TaskShowType.QXJQ_Day, TaskShowType.QXJQ_Week, TaskShowType.QXJQ_Final] as const;

export type RiseTasks = (typeof riseTasks)[number];

export interface RiseTask {
  ref: TaskRow;
  /** Nothing before the server tells of it. */
  cmd: CmdTaskVO | undefined;
}
