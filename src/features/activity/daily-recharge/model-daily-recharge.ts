/*
 * Keeps the server's latest data on today's payments and sends the requests for it. Answers and
 * unasked messages take one path: `onInfo` stores the data and then fires `DAILY_RECHARGE`, on
 * which screens read it again. A claim does not change the data here but asks for it anew.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdDayAccumuRechargeInfoRspMsg, CmdDayAccumuRechargeItem } from '#app/generated/messages';
import { RequestDayAccumuRechargeInfo, RequestDayAccumuRechargeTake } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.DAILY_RECHARGE]: [];
  }
}

/** The player's payments of today, and the rewards claimed for them. */
export class ModelDailyRecharge extends ModelBehavior {
  declare static readonly instance: ModelDailyRecharge;

  /** `undefined` until the server has sent it. */
  cmdData: CmdDayAccumuRechargeInfoRspMsg | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(DI.Net, 'CmdDayAccumuRechargeInfoRspMsg', this.onInfo);
  }

  /**
   * Drops the data on leaving, so lookups give null again until the next message.
   */
  override async exit(): Promise<void> {
    await super.exit();
    this.cmdData = undefined;
  }

  /**
   * The promise only tells that the exchange is over. The data itself arrives through the listener
   * set up in `enter`.
   */
  async cmdGetDailyRechargeInfo(): Promise<void> {
    await DI.Net.send(new RequestDayAccumuRechargeInfo());
  }

  async cmdTakeDailyRecahrgeAward(refId: number): Promise<void> {
    const answer = await sendOnce(new RequestDayAccumuRechargeTake({ refId }));
    // Without an answer there is neither a refresh nor a reward to show.
    if (!answer) return;
    // Fetches the new claim status, which the claim's answer is not used for. It is not awaited,
    // so the reward is shown without delay.
    void this.cmdGetDailyRechargeInfo();
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }

  /**
   * Gives null both before the data has arrived and when it has no item for this tier.
   */
  getDailyRechargeInfoByRef(refId: number): CmdDayAccumuRechargeItem | null {
    return this.cmdData?.items.find(item => item.refId === refId) ?? null;
  }

  /** The server also sends this message without a request. */
  private onInfo(info?: CmdDayAccumuRechargeInfoRspMsg): void {
    // Stored before the event is fired, because listeners read `cmdData` while handling it.
    this.cmdData = info;
    DI.DIEvent.dispatchEvent(DIEventType.DAILY_RECHARGE);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelDailyRecharge: ModelDailyRecharge;
  }
}
