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
    /** The lists of which tasks have changed that were known before. */
    [DIEventType.TASK_LIST_UPDATE]: [changed: ReadonlyMap<TaskType, true>];
    [DIEventType.TASK_HAS_PAYIINFO_RETURN]: [];
    [DIEventType.MOJIN_TASKTAKE_REWARDRSP]: [];
  }
}

/** The lists that have a table, `taskRef_` and their number, in the order in which a task is looked for. */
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

/** Stages of a chapter are numbered by the last digits of their ids. */
const stageNumber = (stageRefId: number): number => stageRefId % 100;

/**
 * The tasks of the campaign and of all features that reward steps on a way: towers, passes, the grassland. Ask for the
 * lists that a screen needs, then read them:
 *
 * ```ts
 * const { ModelStage } = DI.ModelMgr;
 * if (!(await ModelStage.requestCmdTaskList([TaskType.Tower]))) return;
 * for (const task of ModelStage.getTlCmdTaskVOByType(TaskType.Tower)) …
 * ```
 *
 * The tasks are the model's own: one whose reward is taken changes in place.
 */
export class StageTasks extends ModelBehavior {
  override readonly tables = listedTypes.map(type => `taskRef_${type}` as const);

  /** What the player has bought of each list that has a pass. */
  readonly payInfo = new Map<TaskType, CmdRechargeTypeInfo>();

  readonly #tasks = new Map<number, CmdTaskVO>();
  #activePoints = 0;
  #receivedActiveReward: readonly number[] = [];

  override async exit(): Promise<void> {
    await super.exit();
    this.#tasks.clear();
    this.payInfo.clear();
  }

  // ---- What is known

  /** The tasks of a list in the order of its table. */
  getTlCmdTaskVOByType(type: TaskType): CmdTaskVO[] {
    const listed = listedTypes.find(known => known === type);
    const rows = listed ? tableOf(listed).getRefAll() : [];
    return rows.flatMap(({ taskRefId }) => this.#tasks.get(taskRefId) ?? []);
  }

  getCmdTaskVOByRefId(taskRefId: number): CmdTaskVO | undefined {
    return this.#tasks.get(taskRefId);
  }

  /**
   * How far a task is, as a player reads it.
   *
   * @param kind - 0 for a task of the stages, anything else for one of the heroes' stars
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

  /** Whether the player has bought the pass that a list belongs to. */
  hasPass(type: TaskType): boolean {
    return !!this.payInfo.get(type)?.buyInfo.length;
  }

  /** Whether a reward that a pass unlocks waits for the player. */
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

  // ---- What is asked of the server. Nothing comes back when it refuses.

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
   * Takes the reward of a task.
   *
   * @param taskRefId - 0 takes all that can be taken of the list `taskType`: ask for the list anew after it
   * @param show - whether the player sees what he has got
   */
  requestCmdTaskTakeReward(
    taskRefId: number,
    show = true,
    taskType?: TaskType,
  ): Promise<CmdTaskTakeRewardRspMsg | undefined> {
    return this.#takeReward(new RequestTaskTakeReward({ taskRefId, taskType }), taskRefId, show);
  }

  /** The same for what the list's pass adds. */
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

  /** Takes in tasks as the server has them now. Those that it does not mention stay as they are. */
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

/** The list that a task stands in. */
function typeOf(taskRefId: number): TaskType | undefined {
  return listedTypes.find(type => tableOf(type).getRef('taskRefId', taskRefId));
}
