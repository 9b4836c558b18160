import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdProductInfo } from '#app/generated/messages';
import {
  RequestProductInfo,
  RequestRechargeCustomerInfo,
  RequestVipBuyGift,
  RequestVipInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The gifts that the player has bought as a VIP are known anew. */
    [DIEventType.VIP_INFOS_RETURN]: [];
    /** How often he has paid for each product is known anew. */
    [DIEventType.RECHARGE_ITEMS_INFO_RETURN]: [];
  }
}

/** Knows what the player has paid, and what he has bought as a VIP. */
export class ModelRecharge extends ModelBehavior {
  declare static readonly instance: ModelRecharge;

  /** The VIP levels whose gifts he has bought. */
  vipRewards: number[] = [];
  /** Whether he has the card for life. */
  isOpenPrivilege = false;
  /** All that he has ever paid, vouchers left out; 0 until it was asked for. */
  trueRechargeNum = 0;

  private infos: readonly CmdProductInfo[] = [];

  override async exit(): Promise<void> {
    await super.exit();
    this.vipRewards = [];
    this.isOpenPrivilege = false;
    this.trueRechargeNum = 0;
    this.infos = [];
  }

  async cmdVipInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestVipInfo());
    if (!answer) return;
    this.vipRewards = answer.vipGiftRewards;
    this.isOpenPrivilege = answer.activePrivilege;
    DI.DIEvent.dispatchEvent(DIEventType.VIP_INFOS_RETURN);
  }

  async cmdVipBuyGiftReqMsg(vipRefId: number): Promise<void> {
    const answer = await sendOnce(new RequestVipBuyGift({ vipRefId }));
    if (!answer) return;
    this.vipRewards.push(answer.vipRefId);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.VIP_INFOS_RETURN);
  }

  checkBuyGiftById(vipRefId: number): boolean {
    return this.vipRewards.includes(vipRefId);
  }

  async cmdProductInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestProductInfo());
    if (!answer) return;
    this.infos = answer.infos;
    DI.DIEvent.dispatchEvent(DIEventType.RECHARGE_ITEMS_INFO_RETURN);
  }

  /** What is known of a product, a `key` of `payChannelRef`; null as long as he has never paid for it. */
  getInfoByKey(key: string): CmdProductInfo | null {
    return this.infos.find(product => product.key === key) ?? null;
  }

  async requestTrueRechargeNum(): Promise<void> {
    const answer = await DI.Net.send(new RequestRechargeCustomerInfo());
    if (answer) this.trueRechargeNum = answer.realRechargeNum;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRecharge: ModelRecharge;
  }
}
