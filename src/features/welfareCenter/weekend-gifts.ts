/*
 * Loads and claims the weekend gifts, and keeps the latest state in `weekendInfo`. Loading
 * replaces the whole state, while a claim changes one day in place. Both then send the same event,
 * so listeners can redraw from the stored state. A request without an answer changes nothing and
 * sends no event.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type { CmdStartWorkInfoRspMsg } from '#app/generated/messages';
import { RequestStartWorkInfo, RequestStartWorkReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The weekend gifts have loaded or changed. */
    [DIEventType.WELFARECENTER_WEEKEND_INFO]: [];
  }
}

/** Gifts for Saturday, Sunday and Monday: rows of `startWorkRef`. */
export class WeekendGifts extends ModelBehavior {
  /** Latest data from the server, updated after each claim. */
  weekendInfo: CmdStartWorkInfoRspMsg | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    this.weekendInfo = undefined;
  }

  async CmdStartWorkInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestStartWorkInfo());
    if (!answer) return;
    this.weekendInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.WELFARECENTER_WEEKEND_INFO);
  }

  async CmdStartWorkRewardReqMsg(refId: number): Promise<void> {
    const answer = await sendOnce(new RequestStartWorkReward({ refId }));
    if (!answer) return;
    // Looks up the day by the id in the answer. If the gifts haven't loaded, there is no day to
    // change, but the reward is still shown.
    const day = this.weekendInfo?.vo.find(day => day.refId === answer.refId);
    // Must come before the event, so that listeners already see the gift as claimed without
    // another request.
    if (day) day.state = TaskState.Finished;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.WELFARECENTER_WEEKEND_INFO);
  }
}
