import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type EventTable, orderOfOffer } from '#app/game/recharge/pay/order-of-offer';
import type {
  CmdRechargeFundTakeRewardRspMsg,
  CmdRechargeTypeInfoRspMsg,
  CmdRechargeTypeTakeRewardRspMsg,
} from '#app/generated/messages';
import { RequestRechargeFundTakeReward, RequestRechargeTypeTakeReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** How the offers of a kind stand. */
    [DIEventType.RECHARGE_TYPE_INFO]: [answer: CmdRechargeTypeInfoRspMsg, type: number];
    [DIEventType.RECHARGE_FUND_TAKE_REWARD]: [
      answer: CmdRechargeTypeTakeRewardRspMsg | CmdRechargeFundTakeRewardRspMsg,
    ];
  }
}

/**
 * Asks how offers stand, takes those that are free, and orders the others. A kind of offers is a `RechargeType`; the
 * server knows it by the `refId` of its row in `rechargeRef`.
 *
 * ```ts
 * const type = ModelRechargeFund.getRechargeRefIdByType(RechargeType.Daily);
 * const answer = await ModelRechargeFund.CmdRechargeTypeInfoReqMsg(type);
 * ```
 */
export class ModelRechargeFund extends ModelBehavior {
  declare static readonly instance: ModelRechargeFund;

  override readonly tables = ['rechargeRef'] as const;

  // ---- What is asked of the server. Nothing comes back when it refuses.

  /** `ModelAct` asks and keeps the answer, which comes with an event here. */
  async CmdRechargeTypeInfoReqMsg(type: number): Promise<CmdRechargeTypeInfoRspMsg | undefined> {
    const answer = await DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(type);
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.RECHARGE_TYPE_INFO, answer, type);
    return answer;
  }

  /** Takes an offer that costs nothing. */
  async CmdRechargeTypeTakeRewardReqMsg(
    type: number,
    refId: number,
  ): Promise<CmdRechargeTypeTakeRewardRspMsg | undefined> {
    const answer = await sendOnce(new RequestRechargeTypeTakeReward({ type, refId }));
    return this.taken(answer);
  }

  /** Takes what a fund has brought, several steps at once. */
  async CmdRechargeFundTakeRewardReqMsg(
    type: number,
    refId: number[],
  ): Promise<CmdRechargeFundTakeRewardRspMsg | undefined> {
    const answer = await sendOnce(new RequestRechargeFundTakeReward({ type, refId }));
    return this.taken(answer);
  }

  /** Whoever shows offers asks anew how they stand. */
  private taken<Answer extends CmdRechargeTypeTakeRewardRspMsg | CmdRechargeFundTakeRewardRspMsg>(
    answer: Answer | undefined,
  ): Answer | undefined {
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.RECHARGE_FUND_TAKE_REWARD, answer);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    return answer;
  }

  // ---- What costs money

  /**
   * Orders an offer: a row of the table of its kind, or of a table of an event. The goods come with `CmdPayBC`, on which
   * whoever shows offers asks anew how they stand.
   *
   * ```ts
   * ModelRechargeFund.cmdBuy(RechargeType.Daily, row);
   * ModelRechargeFund.cmdBuy(RechargeType.Activity, row, { actId: table.actId, jsonName: 'luckyStarPackRef' });
   * ```
   */
  cmdBuy(kind: string, { refId, goodsId }: { refId: number; goodsId?: string }, event?: EventTable): void {
    const product = DI.Ref.RefMgrpayChannelRef.getRef('key', goodsId);
    const { extend, allowVoucher } = orderOfOffer(kind, refId, event);
    const { ModelPublicData, ModelRecharge } = DI.ModelMgr;
    const onPaid = ModelRecharge.cmdProductInfoReqMsg;
    void ModelPublicData.creatPayOrder(product, extend, onPaid, ModelRecharge, true, allowVoucher);
  }

  /** How the server knows a kind of offers; -1 for one that there is not. */
  getRechargeRefIdByType(kind: string): number {
    return DI.Ref.RefMgrrechargeRef.getRef('key', kind)?.refId ?? -1;
  }

  /** The first row of a kind that costs money; -1 when there is none. Its table has to be loaded. */
  getGoodRefIdByType(kind: string): number {
    const rows = DI.ModelMgr.ModelAct.getActivityRefWithKey(kind)?.getRefAll() ?? [];
    return rows.find(({ goodsId }) => goodsId)?.refId ?? -1;
  }

  /** The table of an offer's tasks, by its number. */
  getTaskRefWithKey(key: number | string) {
    return DI.Ref[`RefMgrtaskRef_${key}` as 'RefMgrtaskRef_14'];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRechargeFund: ModelRechargeFund;
  }
}
