import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type TaskShowType, TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { AnyView } from '#framework/ui/ui-base';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { refreshAfter } from '../refresh-at';
import { showTask, type TaskLook } from './show-task';

/**
 * Shows a list of tasks until the screen or tab closes, with claimable ones first. Reloads them after every reward and
 * at the start of each day. Call it in `enter`.
 *
 * ```ts
 * showTasks(this, this.com.tm('list_mid', List), TaskShowType.Daily);
 * ```
 *
 * With `showsAll`, it also lists tasks that the server doesn't send because the player hasn't started them.
 */
export function showTasks(
  view: AnyView,
  list: List,
  type: TaskShowType,
  { showsAll, ...look }: TaskLook & { showsAll?: true } = {},
): void {
  const { ModelTaskShow } = DI.ModelMgr;
  const show = () => {
    const known = ModelTaskShow.getTasksByType(type);
    const tasks = known && showsAll ? withUnstarted(known, type) : [...(known ?? [])];
    ModelTaskShow.sortTask(tasks);
    list.update(tasks);
    if (tasks[0]?.status === TaskState.Achieved) list.scrollToView(0, true);
  };
  const ask = () => void ModelTaskShow.CmdTaskListReqMsg([type]);

  list.initVirtualList(view, (_index, row, task: CmdTaskVO) => {
    const config = ModelTaskShow.getTaskRef(task.taskRefId);
    if (config) showTask(view, row, { task, row: config }, look);
  });
  view.listen(DI.DIEvent, DIEventType.TASK_SHOW_LIST, types => {
    if (!types.includes(type)) return;
    refreshAfter(view, ModelTaskShow.getEndTimeByType(type), ask);
    show();
  });
  view.whenDayBegins(ask, 2000);
  show();
  ask();
}

type ShownTask = Pick<CmdTaskVO, 'taskRefId' | 'status' | 'progress'>;

function withUnstarted(known: readonly CmdTaskVO[], type: TaskShowType): ShownTask[] {
  const rows = DI.Ref[`RefMgrtaskRef_${type}`].getRefAll();
  return rows.map(({ taskRefId }) => {
    const record = known.find(task => task.taskRefId === taskRefId);
    return record ?? { taskRefId, status: TaskState.Accepted, progress: 0 };
  });
}

/**
 * Shows a button that claims all rewards of a list, while there are any. Call it in `enter`.
 *
 * @param hasMoreToClaim - whether there are further rewards, such as a chest
 */
export function showClaimAll(
  view: AnyView,
  button: UIObject,
  type: TaskShowType,
  hasMoreToClaim = () => false,
): void {
  const { ModelTaskShow } = DI.ModelMgr;
  const show = () => {
    const tasks = ModelTaskShow.getTasksByType(type) ?? [];
    button.visible = tasks.some(({ status }) => status === TaskState.Achieved) || hasMoreToClaim();
  };
  button.setClick(() => ModelTaskShow.CmdTaskTakeRewardReqMsg(0, type));
  for (const event of [DIEventType.TASK_SHOW_LIST, DIEventType.TASK_SHOW_ACTIVE_REWARD] as const) {
    view.listen(DI.DIEvent, event, show);
  }
  show();
}

/**
 * Returns a task's claim button, for guides that point at it; `undefined` while it isn't visible.
 *
 * ```ts
 * override getGuideCom = ({ refId }: { refId: number }) => claimButtonOf(this.com.tm('list_mid', List), refId);
 * ```
 */
export function claimButtonOf(list: List, taskRefId: number): UIObject | undefined {
  const index = list.getItemDatas<CmdTaskVO>().findIndex(task => task.taskRefId === taskRefId);
  return list.getChildAt(list.itemIndexToChildIndex(index))?.find('btn_reward');
}
