import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdMonthSigninInfoRspMsg } from '#app/generated/messages';
import {
  RequestMonthSignin,
  RequestMonthSigninDaysReward,
  RequestMonthSigninInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's days are known anew. */
    [DIEventType.WELFARECENTER_DAILY_INFO]: [];
  }
}

/** What is asked of a day: to sign it, or its gift once more. */
export enum SignInRequest {
  sign = 1,
  again = 3,
}

/** Whether the gift of today can be had once more. */
export enum SecondGift {
  open = 1,
  taken = 2,
  /** It opens when the player pays for something today. */
  unpaid = 3,
}

/** The days on which the player has signed. Each request says in which calendar, a `WelfareCenterDailySignType`. */
export class MonthSignIn extends ModelBehavior {
  /** As the server last told it, with what was taken since. */
  signInfo: CmdMonthSigninInfoRspMsg | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    this.signInfo = undefined;
  }

  /** The row of `monthSigninRef` that today brings, also when it is signed. */
  getNextSignRefId(): number | undefined {
    return this.signInfo?.currRefId;
  }

  /** Whether today has nothing more to give. */
  getIsSignFlagLast(): boolean {
    return !!this.signInfo?.signInStatus && this.signInfo.extSignInStatus === SecondGift.taken;
  }

  async CmdMonthSigninInfoReqMsg(signType: number): Promise<void> {
    const answer = await DI.Net.send(new RequestMonthSigninInfo({ signType }));
    if (!answer) return;
    this.signInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.WELFARECENTER_DAILY_INFO);
  }

  async CmdMonthSigninReqMsg(type: SignInRequest, refId: number, signType: number): Promise<void> {
    const answer = await sendOnce(new RequestMonthSignin({ type, refId, signType }));
    if (!answer) return;
    const { reward, ...days } = answer;
    if (this.signInfo) Object.assign(this.signInfo, days);
    DI.CtrlMgr.CtrlTip.showRewardGet(reward?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.WELFARECENTER_DAILY_INFO);
  }

  /** Opens a chest that the player has earned with his days: a row of `monthSigninCumulativeRef`. */
  async CmdMonthSigninDaysRewardReqMsg(refId: number, signType: number): Promise<void> {
    const answer = await sendOnce(new RequestMonthSigninDaysReward({ refId, signType }));
    if (!answer) return;
    this.signInfo?.rewardRefIds.push(answer.refId);
    const chest = await DI.Ref.RefMgrmonthSigninCumulativeRef.getRefAsync('refId', answer.refId);
    DI.CtrlMgr.CtrlTip.showRewardGet(chest?.cumulativeReward);
    DI.DIEvent.dispatchEvent(DIEventType.WELFARECENTER_DAILY_INFO);
  }
}
