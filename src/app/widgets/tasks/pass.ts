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
 * A battle pass: a purchase that unlocks additional rewards for a list of tasks.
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
 * The screen that sells it calls `showPassCard`, the one with the rewards `watchPass` and `claimableTasks`.
 * `ref/shared/pass.ts` generates its table rows. The stand-in server needs to know which list of tasks belongs to it:
 *
 * ```ts
 * // sandbox/tower/handlers-pass.ts
 * export const taskLists: TaskLists = { [TaskType.Tower]: { pass: 'ClimbTower' } };
 * ```
 */
export interface Pass {
  /** Kind of its offer: a `key` of `rechargeRef`. */
  readonly key: string;
  /** Table of that kind. Its first row is the pass. */
  readonly offers: Extract<TableName, `rechargeTypeRef_${number}`>;
  /** List of tasks whose rewards it unlocks. */
  readonly tasks: ListWithTable;
  /** Whether the player has reached the target of a task. */
  isReached(step: { target: number; task: CmdTaskVO }): boolean;
}

type ListWithTable = Exclude<TaskType, TaskType.ACHIEVEMENT | TaskType.DAILY>;

export interface PassTask {
  task: CmdTaskVO;
  row: TaskRow;
}

/** Returns the tasks of a list that have a row. */
export function tasksOfList(type: ListWithTable): PassTask[] {
  const table = DI.Ref[`RefMgrtaskRef_${type}`];
  return DI.ModelMgr.ModelStage.getTlCmdTaskVOByType(type).flatMap(task => {
    const row = table.getRef('taskRefId', task.taskRefId);
    return row ? { task, row } : [];
  });
}

/** Returns the tasks whose rewards aren't claimed yet, in display order. */
export function claimableTasks(type: ListWithTable): PassTask[] {
  return tasksOfList(type)
    .filter(({ task }) => task.status !== TaskState.Finished)
    .sort((a, b) => (a.row.sort ?? 0) - (b.row.sort ?? 0) || a.row.taskRefId - b.row.taskRefId);
}

/** Whether a reward of the list can be claimed. */
export function hasAchieved(type: ListWithTable): boolean {
  return tasksOfList(type).some(({ task }) => task.status === TaskState.Achieved);
}

/** Calls back once if the player has the pass, or when he buys it. Call it in `enter`. */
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
