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
    /** The sign-in data has loaded or changed. */
    [DIEventType.WELFARECENTER_DAILY_INFO]: [];
  }
}

/** Type of a sign-in request: the daily sign-in, or a second claim of the same gift. */
export enum SignInRequest {
  sign = 1,
  again = 3,
}

/** State of today's second gift. */
export enum SecondGift {
  open = 1,
  taken = 2,
  /** Locked until the player makes a purchase today. */
  unpaid = 3,
}

/** Monthly sign-in. The requests' `signType` is a `WelfareCenterDailySignType`. */
export class MonthSignIn extends ModelBehavior {
  /** Latest data from the server, updated after each claim. */
  signInfo: CmdMonthSigninInfoRspMsg | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    this.signInfo = undefined;
  }

  /** Returns today's row of `monthSigninRef`, also after the sign-in. */
  getNextSignRefId(): number | undefined {
    return this.signInfo?.currRefId;
  }

  /** Returns whether both gifts of today are claimed. */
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

  /** Opens a chest for the number of sign-ins: a row of `monthSigninCumulativeRef`. */
  async CmdMonthSigninDaysRewardReqMsg(refId: number, signType: number): Promise<void> {
    const answer = await sendOnce(new RequestMonthSigninDaysReward({ refId, signType }));
    if (!answer) return;
    this.signInfo?.rewardRefIds.push(answer.refId);
    const chest = await DI.Ref.RefMgrmonthSigninCumulativeRef.getRefAsync('refId', answer.refId);
    DI.CtrlMgr.CtrlTip.showRewardGet(chest?.cumulativeReward);
    DI.DIEvent.dispatchEvent(DIEventType.WELFARECENTER_DAILY_INFO);
  }
}
