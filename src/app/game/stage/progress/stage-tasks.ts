import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskType } from '#app/enum/campaign';
import { TaskState } from '#app/enum/task';
import type {
  CmdRechargeTypeInfo,
  CmdTaskActiveRewardRspMsg,
  CmdTaskListRspMsg,
  CmdTaskTakeRewardRspMsg,
  CmdTaskVO,
  CmdTaskWeiwuListRspMsg,
} from '#app/generated/messages';
import {
  RequestTaskActiveReward,
  RequestTaskList,
  RequestTaskTakeReward,
  RequestTaskWeiwuList,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Lists in which known tasks have changed. */
    [DIEventType.TASK_LIST_UPDATE]: [changed: ReadonlyMap<TaskType, true>];
    [DIEventType.TASK_HAS_PAYIINFO_RETURN]: [];
    [DIEventType.MOJIN_TASKTAKE_REWARDRSP]: [];
  }
}

/** Lists with a table `taskRef_…`, in the order in which a task is searched. */
const listedTypes = [
  TaskType.STAGE,
  TaskType.HEROSTAR,
  TaskType.Chapter,
  TaskType.SuperGod,
  TaskType.Tower,
  TaskType.TowerS_2,
  TaskType.TowerS_1,
  TaskType.DG_1,
  TaskType.DG_2,
  TaskType.PeakDuel,
  TaskType.Grassland_1,
  TaskType.Grassland_2,
  TaskType.Gem,
  TaskType.XuZhou,
  TaskType.GodHero,
  TaskType.CityPointTask,
  TaskType.CityPointWeekTask,
  TaskType.CityPoint,
] as const;

const tableOf = (type: (typeof listedTypes)[number]) => DI.Ref[`RefMgrtaskRef_${type}`];

/** Returns the number of a stage in its chapter: the last two digits of its id. */
const stageNumber = (stageRefId: number): number => stageRefId % 100;

/**
 * Tasks of the campaign and of all features that reward progress, such as towers, passes and the grassland. Request the
 * lists that a screen needs, then read them:
 *
 * ```ts
 * const { ModelStage } = DI.ModelMgr;
 * if (!(await ModelStage.requestCmdTaskList([TaskType.Tower]))) return;
 * for (const task of ModelStage.getTlCmdTaskVOByType(TaskType.Tower)) …
 * ```
 *
 * The returned tasks belong to the model: claiming a reward changes them in place.
 */
export class StageTasks extends ModelBehavior {
  override readonly tables = listedTypes.map(type => `taskRef_${type}` as const);

  /** The player's purchases for each list with a pass. */
  readonly payInfo = new Map<TaskType, CmdRechargeTypeInfo>();

  readonly #tasks = new Map<number, CmdTaskVO>();
  #activePoints = 0;
  #receivedActiveReward: readonly number[] = [];

  override async exit(): Promise<void> {
    await super.exit();
    this.#tasks.clear();
    this.payInfo.clear();
  }

  // ---- Known tasks

  /** Returns the tasks of a list in the order of its table. */
  getTlCmdTaskVOByType(type: TaskType): CmdTaskVO[] {
    const listed = listedTypes.find(known => known === type);
    const rows = listed ? tableOf(listed).getRefAll() : [];
    return rows.flatMap(({ taskRefId }) => this.#tasks.get(taskRefId) ?? []);
  }

  getCmdTaskVOByRefId(taskRefId: number): CmdTaskVO | undefined {
    return this.#tasks.get(taskRefId);
  }

  /**
   * Returns the progress of a task as players see it.
   *
   * @param kind - 0 for tasks of the campaign, others for tasks on heroes' stars
   */
  getCmdTaskVOProgressData(
    { taskRefId, status, progress }: CmdTaskVO,
    kind = 0,
  ): { progress: number; progressTarget: number } | undefined {
    const table = tableOf(kind === 0 ? TaskType.STAGE : TaskType.HEROSTAR);
    const condition = table.getRef('taskRefId', taskRefId)?.finishCondition;
    if (!condition) return undefined;
    const shown = condition.type === 'passThisChapter' ? stageNumber : Number;
    const progressTarget = shown(Number(condition.target));
    const isAchieved = status === TaskState.Achieved;
    return { progress: isAchieved ? progressTarget : shown(progress), progressTarget };
  }

  /** Whether the player has bought the pass of a list. */
  hasPass(type: TaskType): boolean {
    return !!this.payInfo.get(type)?.buyInfo.length;
  }

  /** Whether a reward of a pass can be claimed. */
  hasPassReward(type: TaskType): boolean {
    const isAchieved = ({ status }: CmdTaskVO) => status === TaskState.Achieved;
    return this.hasPass(type) && this.getTlCmdTaskVOByType(type).some(isAchieved);
  }

  getActivePoints(): number {
    return this.#activePoints;
  }

  getTlReceivedActiveReward(): readonly number[] {
    return this.#receivedActiveReward;
  }

  // ---- Requests. They resolve to `undefined` if the server refuses.

  async requestCmdTaskList(types: readonly TaskType[]): Promise<CmdTaskListRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestTaskList({ type: [...types] }));
    if (!answer) return undefined;
    this.updateCmdTaskVOCache(answer.task);
    this.#activePoints = answer.activePoints;
    this.#receivedActiveReward = answer.receivedActiveReward;
    if (answer.info) {
      for (const type of types) this.payInfo.set(type, answer.info);
      DI.DIEvent.dispatchEvent(DIEventType.TASK_HAS_PAYIINFO_RETURN);
    }
    return answer;
  }

  async requestCmdTaskWeiwuList(): Promise<CmdTaskWeiwuListRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestTaskWeiwuList());
    this.updateCmdTaskVOCache(answer?.task);
    return answer;
  }

  /**
   * Claims the reward of a task.
   *
   * @param taskRefId - 0 claims all rewards of the list `taskType`. Request the list again afterwards
   * @param show - whether to show the rewards
   */
  requestCmdTaskTakeReward(
    taskRefId: number,
    show = true,
    taskType?: TaskType,
  ): Promise<CmdTaskTakeRewardRspMsg | undefined> {
    return this.#takeReward(new RequestTaskTakeReward({ taskRefId, taskType }), taskRefId, show);
  }

  /** Claims the additional reward that the list's pass unlocks. */
  requestCmdTaskTakeHighReward(
    taskRefId: number,
    show = true,
    taskType?: TaskType,
  ): Promise<CmdTaskTakeRewardRspMsg | undefined> {
    const request = new RequestTaskTakeReward({ taskRefId, taskType, highReward: true });
    return this.#takeReward(request, taskRefId, show);
  }

  async requestCmdTaskActiveReward(rewardRefId: number): Promise<CmdTaskActiveRewardRspMsg | undefined> {
    const answer = await sendOnce(new RequestTaskActiveReward({ rewardRefId }));
    if (answer) this.#receivedActiveReward = answer.receivedActiveReward;
    return answer;
  }

  async #takeReward(
    request: RequestTaskTakeReward,
    taskRefId: number,
    show: boolean,
  ): Promise<CmdTaskTakeRewardRspMsg | undefined> {
    const task = this.#tasks.get(taskRefId);
    const answer = await sendOnce(request);
    if (!answer) return undefined;
    if (task) {
      task.status = TaskState.Finished;
      this.updateCmdTaskVOCache([task]);
    }
    if (show) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.MOJIN_TASKTAKE_REWARDRSP);
    return answer;
  }

  /** Stores tasks from the server. Others stay as they are. */
  updateCmdTaskVOCache(tasks: readonly CmdTaskVO[] | undefined): void {
    if (!tasks) return;
    const changed = new Map<TaskType, true>();
    for (const task of tasks) {
      const type = this.#tasks.has(task.taskRefId) && typeOf(task.taskRefId);
      if (type) changed.set(type, true);
      this.#tasks.set(task.taskRefId, task);
    }
    DI.DIEvent.dispatchEvent(DIEventType.TASK_LIST_UPDATE, changed);
  }
}

/** Returns the list of a task. */
function typeOf(taskRefId: number): TaskType | undefined {
  return listedTypes.find(type => tableOf(type).getRef('taskRefId', taskRefId));
}
