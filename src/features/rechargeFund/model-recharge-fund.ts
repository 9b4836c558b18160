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
import { claimOnce } from '#app/net/claim-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The purchases of a type of offers have loaded. */
    [DIEventType.RECHARGE_TYPE_INFO]: [answer: CmdRechargeTypeInfoRspMsg, type: number];
    [DIEventType.RECHARGE_FUND_TAKE_REWARD]: [
      answer: CmdRechargeTypeTakeRewardRspMsg | CmdRechargeFundTakeRewardRspMsg,
    ];
  }
}

/**
 * Loads purchases, claims free offers and orders paid ones. Client code names a type of offers by its `RechargeType`,
 * the server by the `refId` of its row in `rechargeRef`.
 *
 * ```ts
 * const type = ModelRechargeFund.getRechargeRefIdByType(RechargeType.Daily);
 * const answer = await ModelRechargeFund.CmdRechargeTypeInfoReqMsg(type);
 * ```
 */
export class ModelRechargeFund extends ModelBehavior {
  declare static readonly instance: ModelRechargeFund;

  override readonly tables = ['rechargeRef'] as const;

  // ---- Requests. They return `undefined` if the server refuses them.

  /** Loads the purchases through `ModelAct`, which caches them, and sends an event. */
  async CmdRechargeTypeInfoReqMsg(type: number): Promise<CmdRechargeTypeInfoRspMsg | undefined> {
    const answer = await DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(type);
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.RECHARGE_TYPE_INFO, answer, type);
    return answer;
  }

  /** Claims a free offer. */
  async CmdRechargeTypeTakeRewardReqMsg(
    type: number,
    refId: number,
  ): Promise<CmdRechargeTypeTakeRewardRspMsg | undefined> {
    const answer = await claimOnce(new RequestRechargeTypeTakeReward({ type, refId }));
    return this.taken(answer);
  }

  /** Claims one or more steps of a fund. */
  async CmdRechargeFundTakeRewardReqMsg(
    type: number,
    refId: number[],
  ): Promise<CmdRechargeFundTakeRewardRspMsg | undefined> {
    const answer = await claimOnce(new RequestRechargeFundTakeReward({ type, refId }));
    return this.taken(answer);
  }

  /** Sends an event, on which open screens reload the purchases. */
  private taken<Answer extends CmdRechargeTypeTakeRewardRspMsg | CmdRechargeFundTakeRewardRspMsg>(
    answer: Answer | undefined,
  ): Answer | undefined {
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.RECHARGE_FUND_TAKE_REWARD, answer);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    return answer;
  }

  // ---- Orders

  /**
   * Orders an offer: a row in the table of its type, or in a table of an event. The goods come with `CmdPayBC`, on
   * which open screens reload the purchases.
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

  /** Returns the server's id of a type of offers; -1 for an unknown type. */
  getRechargeRefIdByType(kind: string): number {
    return DI.Ref.RefMgrrechargeRef.getRef('key', kind)?.refId ?? -1;
  }

  /** Returns the id of the first paid offer of a type; -1 if there is none. Its table must be loaded. */
  getGoodRefIdByType(kind: string): number {
    const rows = DI.ModelMgr.ModelAct.getActivityRefWithKey(kind)?.getRefAll() ?? [];
    return rows.find(({ goodsId }) => goodsId)?.refId ?? -1;
  }

  getTaskRefWithKey(key: number | string) {
    return DI.Ref[`RefMgrtaskRef_${key}` as 'RefMgrtaskRef_14'];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRechargeFund: ModelRechargeFund;
  }
}
