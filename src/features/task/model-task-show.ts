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
import { sendOnce } from '#app/net/send-once';
import type { TaskRow } from '#app/ref/rows/task';
import { tableNames } from '#app/ref/table-names';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** These lists are as the server has them now. It follows every reward that was taken, too. */
    [DIEventType.TASK_SHOW_LIST]: [types: readonly TaskShowType[]];
    [DIEventType.TASK_SHOW_TAKE_REWARD]: [];
    [DIEventType.TASK_SHOW_ACTIVE_REWARD]: [];
  }
}

const taskTables = tableNames.filter(name => name.startsWith('taskRef_')) as `taskRef_${TaskShowType}`[];

/** Those that can be claimed stand first, those that are claimed last. */
const places: Partial<Record<TaskState, number>> = { [TaskState.Achieved]: -1, [TaskState.Finished]: 1 };

/**
 * The tasks of all features, list by list. Screens show one with `showTasks`, which asks for it, too:
 *
 * ```ts
 * showTasks(this, this.com.tm('list', List), TaskShowType.ManyArmy);
 * ```
 */
export class ModelTaskShow extends ModelBehavior {
  declare static readonly instance: ModelTaskShow;

  /** The player is told when a task of these is done, wherever he is. */
  override readonly tables = ['taskRef_1', 'taskRef_2'] as const;

  /** The last answer for each list, with the tasks of that list alone. */
  private readonly lists = new Map<TaskShowType, CmdTaskListRspMsg>();

  override async exit(): Promise<void> {
    await super.exit();
    this.lists.clear();
  }

  // ---- What is known

  /** Nothing before the list was asked for. */
  getTasksByType(type: TaskShowType): readonly CmdTaskVO[] | undefined {
    return this.lists.get(type)?.task;
  }

  /** The row of a task whose list was asked for. */
  getTaskRef(taskRefId: number): TaskRow | undefined {
    return this.find(taskRefId)?.row;
  }

  getTaskType(taskRefId: number): TaskShowType | undefined {
    return this.find(taskRefId)?.type;
  }

  /** Sorts tasks as players see them. Those of the same state stay as they are. */
  sortTask(tasks: Pick<CmdTaskVO, 'status'>[]): void {
    const place = ({ status }: Pick<CmdTaskVO, 'status'>) => places[status as TaskState] ?? 0;
    tasks.sort((a, b) => place(a) - place(b));
  }

  /** When a list begins anew, in seconds; 0 when it never does. */
  getEndTimeByType(type: TaskShowType): number {
    return this.lists.get(type)?.endTime ?? 0;
  }

  getActivePointByType(type: TaskShowType): number {
    return this.lists.get(type)?.activePoints ?? 0;
  }

  /** The rows of `activeRewardRef` whose chests are open. */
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

  // ---- What is asked of the server. Nothing comes back when it refuses.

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
   * Takes the reward of a task, and asks for its list anew.
   *
   * @param taskRefId - 0 takes all that can be taken of the list `type`
   * @param show - whether the player sees what he has got
   */
  async CmdTaskTakeRewardReqMsg(
    taskRefId: number,
    type?: TaskShowType | 0,
    show = true,
  ): Promise<CmdTaskTakeRewardRspMsg | undefined> {
    const taskType = type || this.getTaskType(taskRefId);
    const answer = await sendOnce(new RequestTaskTakeReward({ taskRefId, taskType }));
    if (!answer) return undefined;
    if (show) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    if (taskType) await this.CmdTaskListReqMsg([taskType]);
    DI.DIEvent.dispatchEvent(DIEventType.TASK_SHOW_TAKE_REWARD);
    return answer;
  }

  /** Opens a chest that the player has earned with the tasks of a list. */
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
