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
    /** The list of bought VIP gifts was updated. */
    [DIEventType.VIP_INFOS_RETURN]: [];
    /** The purchase counts were updated. */
    [DIEventType.RECHARGE_ITEMS_INFO_RETURN]: [];
  }
}

/** What the player has paid, and which VIP gifts he has bought. */
export class ModelRecharge extends ModelBehavior {
  declare static readonly instance: ModelRecharge;

  /** VIP levels whose gifts the player has bought. */
  vipRewards: number[] = [];
  /** Whether the player has the lifetime card. */
  isOpenPrivilege = false;
  /** Total amount paid without vouchers; 0 until it was requested. */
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

  /**
   * Returns the purchase record of a product by its `key` in `payChannelRef`, or null if the player has never bought
   * it.
   */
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
