import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type { CmdManualInfo } from '#app/generated/messages';
import { RequestManualList, RequestManualReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The tasks of the manual were updated. */
    [DIEventType.SYSTEM_TASK_INFOS_RETURN]: [];
  }
}

/** The player's progress in the manual, by chapter: the `refId` of `manualRef`. */
export class Manual extends ModelBehavior {
  #lastUnlocked = 0;
  #chapters = new Map<number, CmdManualInfo>();

  override async exit(): Promise<void> {
    await super.exit();
    this.#chapters.clear();
  }

  getVoById(manualId: number): CmdManualInfo | undefined {
    return this.#chapters.get(manualId);
  }

  /** Returns the chapters with a claimable reward. */
  getSureReceive(): number[] {
    const chapters = [...this.#chapters.values()];
    const ready = chapters.filter(({ multiTaskVO }) => multiTaskVO?.state === TaskState.Achieved);
    return ready.map(({ manualRefId }) => manualRefId);
  }

  /** Returns the chapter to open first: one with a reward, or the newest. */
  getLastUnlockManualIndex(): number | undefined {
    const chapter = this.getSureReceive()[0] ?? this.#lastUnlocked;
    return this.#chapters.has(chapter) ? chapter : undefined;
  }

  async cmdManualListReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestManualList());
    if (!answer) return;
    this.#lastUnlocked = answer.lastUnlockManualRefId;
    this.#chapters = new Map(answer.list.map(chapter => [chapter.manualRefId, chapter]));
    DI.DIEvent.dispatchEvent(DIEventType.SYSTEM_TASK_INFOS_RETURN);
  }

  /** Claims the reward of a task. */
  async cmdManualRewardReqMsg(taskRefId: number): Promise<void> {
    // The message uses this field for the task's id.
    const answer = await sendOnce(new RequestManualReward({ manualRefId: taskRefId }));
    if (!answer) return;
    void this.cmdManualListReqMsg();
    DI.CtrlMgr.CtrlTip.showRewardGet(DI.Ref.RefMgrmanualTaskRef.getRef('taskRefId', taskRefId)?.reward);
  }
}
