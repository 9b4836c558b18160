/*
 * Requests the steps of training labels from the server and claims their rewards. No steps are
 * kept here: each answer is passed on with `TASK_SHOW_ADVANCED_INFO`, and listeners take the steps
 * from that event.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdAdvancedTargetLabelInfoRspMsg } from '#app/generated/messages';
import { RequestAdvancedTargetFinishTask, RequestAdvancedTargetLabelInfo } from '#app/generated/requests';
import { claimOnce } from '#app/net/claim-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.TASK_SHOW_ADVANCED_INFO]: [answer: CmdAdvancedTargetLabelInfoRspMsg];
  }
}

/** Training tasks. Each label has a series of steps. */
export class ModelTaskAdvanceTrain extends ModelBehavior {
  declare static readonly instance: ModelTaskAdvanceTrain;

  /** Loads all steps of some labels. Sends `TASK_SHOW_ADVANCED_INFO`. */
  async CmdAdvancedTargetLabelInfoReqMsg(labelRefId: readonly number[]): Promise<void> {
    const answer = await DI.Net.send(new RequestAdvancedTargetLabelInfo({ labelRefId: [...labelRefId] }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.TASK_SHOW_ADVANCED_INFO, answer);
  }

  /** Claims a step's reward, then reloads the shown labels. */
  async CmdAdvancedTargetFinishTaskReqMsg(taskRefId: number, shown: readonly number[]): Promise<void> {
    // A claim without a result ends here, so no reward is shown and nothing is reloaded.
    if (!(await claimOnce(new RequestAdvancedTargetFinishTask({ taskRefId })))) return;
    const { RefMgradvancedTargetTaskRef: steps } = DI.Ref;
    const step = await steps.getRefAsync('advancedTargetTaskRefId', taskRefId);
    DI.CtrlMgr.CtrlTip.showRewardGet(step?.reward);
    // After a claim the label may move on to its next step, which only a new answer can tell.
    // `shown` must hold all labels on screen, because the training page replaces its whole list
    // with the answer.
    await this.CmdAdvancedTargetLabelInfoReqMsg(shown);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTaskAdvanceTrain: ModelTaskAdvanceTrain;
  }
}
