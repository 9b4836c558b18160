import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdRechargeFirstInfo, CmdRechargeFirstInfoRspMsg } from '#app/generated/messages';
import { RequestRechargeFirstInfo, RequestRechargeFirstReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { FirstChargeDay } from './first-charge-day';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The days of a step were updated. */
    [DIEventType.ACT_FIRST_RECHARGE_INFO]: [];
  }
}

/** Requests of the first charge. It has several steps, and each gives gifts on seven days. */
export class FirstChargeRequests extends ModelBehavior {
  /** Days of each step, by the step's `refId`. */
  readonly firstRechargeInfo = new Map<number, CmdRechargeFirstInfo[]>();
  /** Number of days on which the player has logged in. */
  day = 0;

  override async exit(): Promise<void> {
    await super.exit();
    this.firstRechargeInfo.clear();
  }

  cmdActivityFirstChargeGiftInfoReqMsg(refId: number): void {
    void this.cmdActivityFirstChargeGiftInfoReqMsgAsync(refId);
  }

  async cmdActivityFirstChargeGiftInfoReqMsgAsync(refId: number): Promise<void> {
    const answer = await this.#ask(refId);
    if (!answer) return;
    this.firstRechargeInfo.set(refId, answer.infos);
    this.day = answer.loginDays;
    DI.DIEvent.dispatchEvent(DIEventType.ACT_FIRST_RECHARGE_INFO);
  }

  /** @param index - the day, counted from 0 */
  async cmdActivityFirstChargeGiftRewardReqMsg(refId: number, index: number): Promise<void> {
    const answer = await sendOnce(new RequestRechargeFirstReward({ refId, day: index + 1 }));
    if (!answer) return;
    const day = this.firstRechargeInfo.get(refId)?.[index];
    if (day) day.status = FirstChargeDay.Taken;
    const goods = answer.reward?.tlCmdGoods;
    if (goods?.length) DI.CtrlMgr.CtrlTip.showRewardGet(goods);
    DI.DIEvent.dispatchEvent(DIEventType.ACT_FIRST_GET_REWARD, eCARD_FUNCTION_TYPE.FIRST_CHARGE);
  }

  /** Opens the first charge at the first step that is not paid for. */
  async checkOpenFirstCharge(): Promise<void> {
    const step = await this.findUnpaidStep();
    if (step === undefined) return;
    const activities = await DI.CtrlMgr.getCtrlActivity();
    activities?.openFirstCharge(step);
  }

  /** Returns the index of the first step that is not paid for. `undefined` when all are paid, or while a guide runs. */
  async findUnpaidStep(): Promise<number | undefined> {
    if (DI.CtrlMgr.CtrlGuide.isGuideRunning()) return undefined;
    for (const [step, { refId }] of DI.Ref.RefMgrrechargeTypeRef_201.getRefAll().entries()) {
      if (!(await this.requestFirstChargeInfo(refId))) return step;
    }
    return undefined;
  }

  /** Whether the player has paid for a step. */
  async requestFirstChargeInfo(refId: number): Promise<boolean> {
    const answer = await this.#ask(refId);
    return !!answer?.infos.some(({ status }) => status < FirstChargeDay.Closed);
  }

  #ask(refId: number): Promise<CmdRechargeFirstInfoRspMsg | undefined> {
    return DI.Net.send(new RequestRechargeFirstInfo({ refId }));
  }
}
