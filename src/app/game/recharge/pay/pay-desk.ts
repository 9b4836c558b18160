import { DI } from '#app/controller/di';
import { SDK_TYPE } from '#app/game/sdk/sdk-type';
import type { CmdPayBC } from '#app/generated/messages';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { int64ToText } from '#framework/proto/int64';
import { ScriptObject } from '#framework/script-object';
import type { Timer } from '#framework/timer';
import { ToolSet } from '#framework/tool-set';
import { HttpUtil } from '#main/http-util';
import type { Offer, PayExtend, Purchase } from './offer';
import { type OrderAnswer, readOrder, toParameters, toSdkPayParam } from './order';
import type { PayInfo } from './pay-config';
import { askAboutCard, askAboutVouchers } from './pay-questions';

/** Milliseconds to wait for the confirmation of a payment. */
const defaultTimeout = 10_000;
const timeouts: Readonly<Partial<Record<SDK_TYPE, number>>> = {
  [SDK_TYPE.QuorinH5]: 3000,
  [SDK_TYPE.VeskoDouyin]: 3000,
  [SDK_TYPE.Weixin]: 5000,
};

/** Callback that the channel's adapter calls when it has taken the payment. */
interface Customer {
  onPaid?: () => void;
  caller?: unknown;
}

interface PaymentOptions {
  /** Whether to offer a discount card from the bag. Only applies without vouchers. */
  checkCard?: boolean;
  allowVoucher?: boolean;
}

/**
 * Sells paid offers, one at a time. The player chooses how to pay, the order service creates the order, and the channel
 * takes the payment. The game server confirms it with `CmdPayBC`. A new instance is created for each session.
 */
export class PayDesk extends ScriptObject {
  private readonly toolSet = ToolSet.createToolSet();
  /** Whether a purchase is being prepared. */
  private isServing = false;
  /** Runs until the payment is confirmed or times out. */
  private payTimer: Timer | undefined;
  /** Order numbers without an answer, by what was ordered. A retry reuses the number. */
  private readonly unanswered = new Map<string, string>();
  /** Id of the order that the game server confirmed last. */
  private confirmedOrder: string | undefined;

  /** False from the tap on an offer until its payment is confirmed, has failed or has timed out. */
  get payFinish(): boolean {
    return !this.isServing && !this.payTimer;
  }

  /** False restarts the timeout of the payment. */
  set payFinish(isFinished: boolean) {
    this.toolSet.removeTimer(this.payTimer);
    this.payTimer = isFinished ? undefined : this.toolSet.addDelay(timeoutNow(), this.onTimeout, this);
  }

  async sell(
    offer: Offer | undefined,
    extend: PayExtend,
    means: PaymentOptions = {},
    customer: Customer = {},
  ): Promise<void> {
    if (!offer) {
      DI.showTipFW('充值异常，未找到配置信息');
      return;
    }
    if (!this.payFinish) {
      DI.showTipFW('充值正在处理中，请稍后');
      return;
    }
    this.isServing = true;
    try {
      await this.serve({ offer, extend }, means, customer);
    } finally {
      this.isServing = false;
    }
  }

  /** Ends the payment: the server has confirmed it, or it has failed. */
  confirm(broadcast?: CmdPayBC): void {
    this.log('CmdPayBC', broadcast);
    this.payFinish = true;
    this.confirmedOrder = broadcast?.cmdPay?.orderId ?? this.confirmedOrder;
    const goods = broadcast?.cmdPay?.reward?.tlCmdGoods;
    if (goods?.length) DI.CtrlMgr.CtrlTip.showRewardGet(goods);
  }

  override destroy(): void {
    ToolSet.destroyToolSet(this.toolSet);
    super.destroy();
  }

  private async serve(
    wanted: Purchase,
    { checkCard = true, allowVoucher = true }: PaymentOptions,
    customer: Customer,
  ): Promise<void> {
    const purchase = checkCard && !allowVoucher ? await askAboutCard(wanted) : wanted;
    if (!purchase) return;
    const { ModelPublicData, ModelServer } = DI.ModelMgr;
    if (!(await ModelPublicData.serverDataAfterLogin.requestPayConfiData())) {
      DI.showTipFW('后台商品配置为空');
      return;
    }
    const { key } = purchase.offer;
    const payInfo = ModelServer.getPayInfoByGoodId(key);
    if (!payInfo) DI.showTip(`${FW.G_W('后台商品配置异常')}${key}`);
    const byVoucher = allowVoucher ? await askAboutVouchers(purchase.offer) : false;
    // The player may have left the game before he answered.
    if (byVoucher === undefined || this.destroyed) return;
    if (byVoucher) await this.order(purchase, payInfo, true);
    else if (payInfo) await this.takeMoney(purchase, payInfo, customer);
  }

  private async takeMoney(purchase: Purchase, payInfo: PayInfo, { onPaid, caller }: Customer): Promise<void> {
    const answer = await this.order(purchase, payInfo, false);
    if (!answer || this.destroyed) return;
    const order = readOrder(answer);
    if (!order) {
      this.fail(FW.G_W('创建订单异常'));
      return;
    }
    const payment = toSdkPayParam(purchase, payInfo, order);
    this.log('创建订单成功!!支付参数 SdkPayParam', payment.orderid);
    // Some channels never report a result, so don't wait for one.
    void DI.SDKMgr.getSDK().pay(payment, onPaid, caller);
  }

  /** Sends the order. If it fails, shows an error and returns `undefined`. */
  private async order(
    purchase: Purchase,
    payInfo: PayInfo | undefined,
    byVoucher: boolean,
  ): Promise<OrderAnswer | undefined> {
    const address = DI.ModelMgr.ModelPublicData.serverBackstageData.getPayUrl();
    const { offer, extend } = purchase;
    const ordered = JSON.stringify([offer.key, extend, byVoucher], int64ToText);
    const orderNumber = this.unanswered.get(ordered) ?? Func.generateUUID();
    const parameters = toParameters(purchase, payInfo, byVoucher, orderNumber);
    const { confirmedOrder } = this;
    this.payFinish = false;
    this.log('创建订单', offer.key);
    this.unanswered.set(ordered, orderNumber);
    try {
      const answer = (await HttpUtil.httpPost(address, parameters)) as OrderAnswer;
      this.unanswered.delete(ordered);
      const isOldOrder = byVoucher && !!confirmedOrder && readOrder(answer)?.orderId === confirmedOrder;
      if (answer.status === 1 && !isOldOrder) return answer;
      if (isOldOrder) this.fail(FW.G_W('上次购买已成功，未重复扣除代金券'));
      else this.fail(`${FW.G_W(answer.error || '创建订单异常')}${answer.message ?? ''}`);
    } catch (error) {
      this.error(error);
      this.fail(FW.G_W('创建订单异常.creatPayOrder exception error'));
    }
    return undefined;
  }

  private fail(reason: string): void {
    DI.showTip(reason);
    this.onTimeout();
  }

  /** Ends the payment after its timeout. Screens that listen for `CmdPayBC` refresh. */
  private onTimeout(): void {
    this.payFinish = true;
    DI.Net.eventProxy.execute('CmdPayBC');
  }
}

function timeoutNow(): number {
  return timeouts[DI.SDKMgr.getSDK().getUserType()] ?? defaultTimeout;
}
