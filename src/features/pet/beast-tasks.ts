/*
 * Requests the tasks of beasts and illusions, claims their rewards and keeps the answers for
 * synchronous reading. The answers live in two fields for the last requested beast and illusion,
 * and in two maps by id. The getters send nothing: they search or convert what is stored, so a
 * request must have succeeded before they find a task. Claiming leaves the stored tasks as they
 * are; it shows the reward and sends an event that tells the screens to refresh.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import {
  RequestMagicCubeIllusionTask,
  RequestMagicCubeIllusionTaskReward,
  RequestMagicCubeTaskList,
  RequestMagicCubeTaskReward,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

type Tasks = readonly CmdTaskVO[];

/** Tasks that activate beasts and illusions. */
export class BeastTasks extends ModelBehavior {
  /** Tasks of the beast that was requested last. */
  taskVos: Tasks | undefined;
  /** Tasks by beast, filled when the beasts' screen opens. */
  taskVosMap: Map<number, Tasks> | undefined;
  /** Tasks of the illusion that was requested last. */
  magicTaskVos: Tasks | undefined;
  /**
   * Tasks by illusion, created by the first successful `CmdMagicCubeIllusionTaskReqMsg`.
   */
  magicTaskVoMap: Map<number, Tasks> | undefined;

  override async exit(): Promise<void> {
    // The stored tasks stay readable until the base class has finished its own exit.
    await super.exit();
    this.taskVos = undefined;
    this.taskVosMap = undefined;
    this.magicTaskVos = undefined;
    this.magicTaskVoMap = undefined;
  }

  // ---- Beasts

  async CmdMagicCubeTaskListReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestMagicCubeTaskList({ refId }));
    if (!answer) return;
    this.taskVos = answer.vo;
    // Only replaces an entry that `CmdMagicCubeTaskListReqMsg2` has made. A beast that is not in
    // the map yet is not added here.
    if (this.taskVosMap?.has(refId)) this.taskVosMap.set(refId, answer.vo);
  }

  /** Loads a beast's tasks into `taskVosMap`. Sends an event for each beast, also after a refusal. */
  async CmdMagicCubeTaskListReqMsg2(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestMagicCubeTaskList({ refId }));
    this.taskVosMap ??= new Map();
    // A refused request stores an empty list, which still counts as an entry, so a later
    // `CmdMagicCubeTaskListReqMsg` can fill it.
    this.taskVosMap.set(refId, answer?.vo ?? []);
    DI.DIEvent.dispatchEvent(DIEventType.PET_AUTO_SELECT_INDEX);
  }

  /**
   * Returns false, with neither a tip nor an event, if no answer comes.
   */
  async CmdMagicCubeTaskRewardReqMsg(refId: number, taskRefId: number): Promise<boolean> {
    const answer = await sendOnce(new RequestMagicCubeTaskReward({ refId, taskRefId }));
    if (!answer) return false;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.item?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.REFRESH_PET_MAIN);
    return true;
  }

  getTaskVoById(taskRefId: number): CmdTaskVO | undefined {
    return find(this.taskVos, taskRefId);
  }

  /**
   * Works for each beast in the map, whereas `getTaskVoById` knows only the beast requested last.
   */
  getTaskVoByIdInMap(refId: number, taskRefId: number): CmdTaskVO | undefined {
    return find(this.taskVosMap?.get(refId), taskRefId);
  }

  /**
   * Gives one number per task in the order of the list, not a sum. A finished task with progress 3
   * and an open one with progress 5 give [3, 0]; before the first answer the result is empty.
   */
  getTotalProgress(): number[] {
    return rewarded(this.taskVos);
  }

  // ---- Illusions

  async CmdMagicCubeIllusionTaskReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestMagicCubeIllusionTask({ refId }));
    if (!answer) return;
    this.magicTaskVos = answer.vo;
    this.magicTaskVoMap ??= new Map();
    this.magicTaskVoMap.set(refId, answer.vo);
  }

  async CmdMagicCubeIllusionTaskRewardReqMsg(refId: number, taskRefId: number): Promise<boolean> {
    const answer = await sendOnce(new RequestMagicCubeIllusionTaskReward({ refId, taskRefId }));
    if (!answer) return false;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.item?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.REFRESH_PET_MAGIC_MAIN);
    return true;
  }

  getMTaskVoById(taskRefId: number): CmdTaskVO | undefined {
    return find(this.magicTaskVos, taskRefId);
  }

  getTotalProgress2(): number[] {
    return rewarded(this.magicTaskVos);
  }

  /** Returns whether an illusion has an unclaimed reward among its loaded tasks. */
  checkIsGetForMTask(refId: number): boolean {
    return !!this.magicTaskVoMap?.get(refId)?.some(({ status }) => status === TaskState.Achieved);
  }
}

function find(tasks: Tasks | undefined, taskRefId: number): CmdTaskVO | undefined {
  // `Number` lets an id that arrives as text at run time pass the strict comparison.
  return tasks?.find(task => task.taskRefId === Number(taskRefId));
}

/** Returns each task's progress, or 0 while its reward is unclaimed. */
function rewarded(tasks: Tasks = []): number[] {
  return tasks.map(({ status, progress }) => (status === TaskState.Finished ? Number(progress) : 0));
}
