import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type TaskShowType, TaskState } from '#app/enum/task';
import type {
  CmdTaskActiveRewardRspMsg,
  CmdTaskListRspMsg,
  CmdTaskTakeRewardRspMsg,
  CmdTaskVO,
} from '#app/generated/messages';
import { RequestTaskActiveReward, RequestTaskList, RequestTaskTakeReward } from '#app/generated/requests';
import { claimOnce } from '#app/net/claim-once';
import { sendOnce } from '#app/net/send-once';
import type { TaskRow } from '#app/ref/rows/task';
import { tableNames } from '#app/ref/table-names';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Task lists have loaded. Also sent after each claimed reward. */
    [DIEventType.TASK_SHOW_LIST]: [types: readonly TaskShowType[]];
    [DIEventType.TASK_SHOW_TAKE_REWARD]: [];
    [DIEventType.TASK_SHOW_ACTIVE_REWARD]: [];
  }
}

const taskTables = tableNames.filter(name => name.startsWith('taskRef_')) as `taskRef_${TaskShowType}`[];

/** Sort keys: claimable tasks first, claimed ones last. */
const places: Partial<Record<TaskState, number>> = { [TaskState.Achieved]: -1, [TaskState.Finished]: 1 };

/**
 * Cached task lists of all features. `showTasks` loads and shows one:
 *
 * ```ts
 * showTasks(this, this.com.tm('list', List), TaskShowType.ManyArmy);
 * ```
 */
export class ModelTaskShow extends ModelBehavior {
  declare static readonly instance: ModelTaskShow;

  /** Always loaded, since completed tasks of these lists are announced on any screen. */
  override readonly tables = ['taskRef_1', 'taskRef_2'] as const;

  /** Latest answer for each list, containing only its own tasks. */
  private readonly lists = new Map<TaskShowType, CmdTaskListRspMsg>();

  override async exit(): Promise<void> {
    await super.exit();
    this.lists.clear();
  }

  // ---- Cached lists

  /** Returns `undefined` until the list has loaded. */
  getTasksByType(type: TaskShowType): readonly CmdTaskVO[] | undefined {
    return this.lists.get(type)?.task;
  }

  /** Returns a task's row. Its table must be loaded. */
  getTaskRef(taskRefId: number): TaskRow | undefined {
    return this.find(taskRefId)?.row;
  }

  getTaskType(taskRefId: number): TaskShowType | undefined {
    return this.find(taskRefId)?.type;
  }

  /** Sorts tasks by state. Keeps the order within a state. */
  sortTask(tasks: Pick<CmdTaskVO, 'status'>[]): void {
    const place = ({ status }: Pick<CmdTaskVO, 'status'>) => places[status as TaskState] ?? 0;
    tasks.sort((a, b) => place(a) - place(b));
  }

  /** Returns when a list is reset, in seconds; 0 for never. */
  getEndTimeByType(type: TaskShowType): number {
    return this.lists.get(type)?.endTime ?? 0;
  }

  getActivePointByType(type: TaskShowType): number {
    return this.lists.get(type)?.activePoints ?? 0;
  }

  /** Returns the ids of opened chests in `activeRewardRef`. */
  getReceivedActiveRewardByType(type: TaskShowType): readonly number[] {
    return this.lists.get(type)?.receivedActiveReward ?? [];
  }

  private find(taskRefId: number): { type: TaskShowType; row: TaskRow } | undefined {
    for (const name of taskTables) {
      const table = DI.Ref[`RefMgr${name}`];
      const row = table.isLoaded ? table.getRef('taskRefId', taskRefId) : undefined;
      if (row) return { row, type: Number(name.replace('taskRef_', '')) };
    }
    return undefined;
  }

  // ---- Requests. They return `undefined` if the server refuses them.

  async CmdTaskListReqMsg(types: readonly TaskShowType[]): Promise<CmdTaskListRspMsg | undefined> {
    await DI.Ref.preload(...types.map(type => `taskRef_${type}` as const));
    const answer = await DI.Net.send(new RequestTaskList({ type: [...types] }));
    if (!answer) return undefined;
    for (const type of types) {
      const task = answer.task.filter(({ taskRefId }) => this.getTaskType(taskRefId) === type);
      this.lists.set(type, { ...answer, task });
    }
    DI.DIEvent.dispatchEvent(DIEventType.TASK_SHOW_LIST, types);
    return answer;
  }

  /**
   * Claims a task's reward, then reloads its list.
   *
   * @param taskRefId - 0 claims all rewards of the list `type`
   * @param show - whether to show the reward
   */
  async CmdTaskTakeRewardReqMsg(
    taskRefId: number,
    type?: TaskShowType | 0,
    show = true,
  ): Promise<CmdTaskTakeRewardRspMsg | undefined> {
    const taskType = type || this.getTaskType(taskRefId);
    const answer = await claimOnce(new RequestTaskTakeReward({ taskRefId, taskType }));
    if (!answer) return undefined;
    if (show) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    if (taskType) await this.CmdTaskListReqMsg([taskType]);
    DI.DIEvent.dispatchEvent(DIEventType.TASK_SHOW_TAKE_REWARD);
    return answer;
  }

  /** Opens a chest that a list's activity points have unlocked. */
  async CmdTaskActiveRewardReqMsg(
    rewardRefId: number,
    type: TaskShowType,
  ): Promise<CmdTaskActiveRewardRspMsg | undefined> {
    const answer = await sendOnce(new RequestTaskActiveReward({ rewardRefId }));
    if (!answer) return undefined;
    const list = this.lists.get(type);
    if (list) list.receivedActiveReward = answer.receivedActiveReward;
    const chest = await DI.Ref.RefMgractiveRewardRef.getRefAsync('activeRewardRefId', rewardRefId);
    DI.CtrlMgr.CtrlTip.showRewardGet(chest?.reward);
    DI.DIEvent.dispatchEvent(DIEventType.TASK_SHOW_ACTIVE_REWARD);
    return answer;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTaskShow: ModelTaskShow;
  }
}
