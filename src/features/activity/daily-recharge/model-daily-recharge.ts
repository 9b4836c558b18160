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

/** Knows how much the player has charged today, and which rewards he has taken for it. */
export class ModelDailyRecharge extends ModelBehavior {
  declare static readonly instance: ModelDailyRecharge;

  /** Nothing until the server has said it. */
  cmdData: CmdDayAccumuRechargeInfoRspMsg | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(DI.Net, 'CmdDayAccumuRechargeInfoRspMsg', this.onInfo);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.cmdData = undefined;
  }

  async cmdGetDailyRechargeInfo(): Promise<void> {
    await DI.Net.send(new RequestDayAccumuRechargeInfo());
  }

  async cmdTakeDailyRecahrgeAward(refId: number): Promise<void> {
    const answer = await sendOnce(new RequestDayAccumuRechargeTake({ refId }));
    if (!answer) return;
    void this.cmdGetDailyRechargeInfo();
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }

  getDailyRechargeInfoByRef(refId: number): CmdDayAccumuRechargeItem | null {
    return this.cmdData?.items.find(item => item.refId === refId) ?? null;
  }

  /** The server tells it by itself, too. */
  private onInfo(info?: CmdDayAccumuRechargeInfoRspMsg): void {
    this.cmdData = info;
    DI.DIEvent.dispatchEvent(DIEventType.DAILY_RECHARGE);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelDailyRecharge: ModelDailyRecharge;
  }
}
