import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { TaskType } from '#app/enum/campaign';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import { RequestRechargeTypeInfo } from '#app/generated/requests';
import type { TaskRow } from '#app/ref/rows/task';
import type { TableName } from '#app/ref/table-names';
import type { AnyView } from '#framework/ui/ui-base';

/**
 * A pass: bought once for money, it unlocks the rewards of a list of tasks, beside another way that is free.
 *
 * ```ts
 * // src/features/tower/pass/passes.ts
 * export const climbPass: Pass = {
 *   key: 'ClimbTower',
 *   offers: 'rechargeTypeRef_1301',
 *   tasks: TaskType.Tower,
 *   isReached: ({ target }) => DI.ModelMgr.ModelTower.getMyFloor() >= target,
 * };
 * ```
 *
 * The screen that sells it calls `showPassCard`, the one with the rewards `watchPass` and `claimableTasks`. Its rows are
 * made by `ref/shared/pass.ts`. The server sells it, and keeps the rewards until then, once it knows that the list has
 * one:
 *
 * ```ts
 * // sandbox/tower/handlers-pass.ts
 * export const taskLists: TaskLists = { [TaskType.Tower]: { pass: 'ClimbTower' } };
 * ```
 */
export interface Pass {
  /** Its kind of offers: a `key` of `rechargeRef`. */
  readonly key: string;
  /** The table of that kind, whose first row is the pass. */
  readonly offers: Extract<TableName, `rechargeTypeRef_${number}`>;
  /** The tasks whose rewards it unlocks. */
  readonly tasks: ListWithTable;
  /** Whether the player has come as far as a task asks for. */
  isReached(step: { target: number; task: CmdTaskVO }): boolean;
}

type ListWithTable = Exclude<TaskType, TaskType.ACHIEVEMENT | TaskType.DAILY>;

/** A task with its row. */
export interface PassTask {
  task: CmdTaskVO;
  row: TaskRow;
}

/** The tasks of a list that the tables know, in their order. */
export function tasksOfList(type: ListWithTable): PassTask[] {
  const table = DI.Ref[`RefMgrtaskRef_${type}`];
  return DI.ModelMgr.ModelStage.getTlCmdTaskVOByType(type).flatMap(task => {
    const row = table.getRef('taskRefId', task.taskRefId);
    return row ? { task, row } : [];
  });
}

/** Those whose reward was not taken yet, in the order in which players see them. */
export function claimableTasks(type: ListWithTable): PassTask[] {
  return tasksOfList(type)
    .filter(({ task }) => task.status !== TaskState.Finished)
    .sort((a, b) => (a.row.sort ?? 0) - (b.row.sort ?? 0) || a.row.taskRefId - b.row.taskRefId);
}

/** Whether a reward of a list waits to be taken. */
export function hasAchieved(type: ListWithTable): boolean {
  return tasksOfList(type).some(({ task }) => task.status === TaskState.Achieved);
}

/**
 * Tells a screen as soon as the player has a pass, be it from the start or once he has paid. To be called in `enter`.
 */
export function watchPass(view: AnyView, { key }: Pass, onBought: () => void): void {
  let isBought = false;
  const check = async () => {
    const type = DI.Ref.RefMgrrechargeRef.getRef('key', key)?.refId;
    if (isBought || !type) return;
    const answer = await DI.Net.send(new RequestRechargeTypeInfo({ type }));
    if (isBought || !answer?.info.buyInfo.length || !view.isEnter) return;
    isBought = true;
    onBought();
  };
  view.listen(DI.Net, 'CmdPayBC', check);
  view.listen(DI.DIEvent, DIEventType.RECHARGE_ITEMS_INFO_RETURN, check);
  void check();
}
