/*
 * Runs logins and payments of quick games through the host's global `qg` object, with one adapter
 * for each of three hosts. The base class asks for the login and lets the subclass store what its
 * payments need, in globals for two of the hosts. getOrderMiniInfo gives the order service its
 * facts about the buyer, and takePayment then builds the host's request from the finished order. A
 * login therefore has to come before an order.
 */
import { DI } from '#app/controller/di';
import { Func } from '#framework/func';
import { ask, loginTimeout, noTimeout } from '../ask';
import { ChannelSDK, type LoginOutcome, type PaymentOutcome } from '../channel-sdk';
import type { Adapters } from '../editions';
import { askHost, type HostAnswer } from '../hosts/mini-game-api';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

/** Account data from the host's login. */
interface QuickLogin {
  uid?: string | number;
  appAccountId?: string | number;
  token?: string;
  session?: string;
  nickName?: string;
  time?: number;
}

/**
 * The part of the host's object that the adapters use. getSystemInfo may be lacking, so it's
 * called optionally.
 */
interface QuickGameHost {
  login(question: HostAnswer<{ data: QuickLogin }>): void;
  pay(request: Record<string, unknown> & HostAnswer): void;
  getSystemInfo?(question: HostAnswer<{ platformVersionCode?: number }>): void;
}

/** Globals of the host's package, with the last account that logged in. */
interface HostGlobals {
  qg?: QuickGameHost;
  TessaneOppo?: { token: string; platformVersionCode?: number };
  TessaneXiaoMi?: { session: string; appAccountId: string | number };
}

/**
 * A typed view of globalThis, not a copy: what is written here is visible to other code on the
 * page.
 */
const globals = globalThis as HostGlobals;

/** Base class for quick games, whose host handles logins and payments. */
abstract class QuickGameSDK<Settings extends object> extends ChannelSDK<Settings> {
  protected override async logIn(): Promise<LoginOutcome> {
    // Success and failure are handed over separately, so a refused login rejects here and
    // takeLogin never runs.
    const { data } = await ask<{ data: QuickLogin }>(
      (success, fail) => globals.qg!.login({ success, fail }),
      loginTimeout,
    );
    const { uid, nickName: name, token, time: timeStamp = 0 } = data;
    const account = { openId: String(uid), uid: Number(uid), name, token, timeStamp, creatTime: timeStamp };
    // The subclass's fields are spread last and win. Xiaomi uses this to replace openId and token
    // with its own values.
    return { ...account, ...this.takeLogin(data) };
  }

  /** Stores what payments need from a login. Returns additional fields of the account. */
  protected abstract takeLogin(login: QuickLogin): object;

  /** Resolves when the payment dialog closes. The host answers success and failure in the same way. */
  protected async payAtHost(request: Record<string, unknown>): Promise<PaymentOutcome> {
    // A cancelled or failed payment resolves as well, so "answered" says only that the host has
    // replied, not that money was paid.
    const question = (done: (value?: unknown) => void) =>
      globals.qg!.pay({ ...request, success: done, fail: done });
    // The player may leave the dialog open for as long as they like, so no time limit applies.
    await ask(question, noTimeout);
    return 'answered';
  }

  /** Identifies the player for the order service. */
  protected get buyerId(): string {
    // Joins server and player with a bar: player 42 on server 1 gives "1|42".
    return `${DI.ModelMgr.ModelServer.serverId}|${DI.CacheMgr.getCmdPlayer()?.playerId}`;
  }
}

export class TessaneSDKMiNiOppo extends QuickGameSDK<{ appid: string }> {
  protected override readonly defaults = { appid: '' };

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.Oppo;
  }

  override init(): void {
    // init returns at once and doesn't wait for the answer. Until it arrives, platformVersionCode
    // is undefined.
    askHost<{ platformVersionCode?: number }>(answer => globals.qg?.getSystemInfo?.(answer)).then(
      ({ platformVersionCode }) => {
        // The order of the spreads matters. The empty token is only a default, so a token from a
        // login that finished before this answer is kept.
        globals.TessaneOppo = { token: '', ...globals.TessaneOppo, platformVersionCode };
      },
      error => this.warn('获取系统信息失败', error),
    );
  }

  protected override takeLogin({ token = '' }: QuickLogin): object {
    // Keeps the version code that init may have stored already. Together with the merge in init,
    // either may finish first.
    globals.TessaneOppo = { ...globals.TessaneOppo, token };
    return {};
  }

  override getOrderMiniInfo() {
    // Falls back to an empty token if nothing has been stored yet. The order service receives the
    // login's token under the name openId.
    const { token = '', platformVersionCode } = globals.TessaneOppo ?? {};
    const { version } = DI.ModelMgr.ModelPublicData.versionData;
    return { openId: token, appVersion: version, engineVersion: platformVersionCode };
  }

  protected override async takePayment({ orderid, payExtra }: SdkPayParam): Promise<PaymentOutcome> {
    // payExtra is JSON text with the signature and the timestamp that belongs to it. Both are
    // passed on as received, because a new timestamp wouldn't match the signature.
    const order = Func.getJsonDataByStr<{ sign?: string; timestamp?: number }>(payExtra);
    if (!order) throw new Error('The order service has signed nothing');
    await this.payAtHost({
      appId: this.settings.appid,
      token: globals.TessaneOppo?.token ?? '',
      timestamp: order.timestamp,
      orderNo: orderid,
      paySign: order.sign ?? '',
    });
    // Drops the "answered" of payAtHost, so the caller gets no outcome for this host.
    return undefined;
  }
}

export class TessaneSDKMiNiVivo extends QuickGameSDK<{ appid: string; centerUrl: string }> {
  protected override readonly defaults = { appid: '', centerUrl: '' };

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.Vivo;
  }

  protected override takeLogin(): object {
    // Nothing needs storing, since payments here use only the settings, the order and buyerId.
    return {};
  }

  override getOrderMiniInfo(): string {
    return this.buyerId;
  }

  protected override takePayment({ orderid, name, price, sign }: SdkPayParam): Promise<PaymentOutcome> {
    const { appid, centerUrl } = this.settings;
    // The amount is the price times 100, rounded because the product may not be whole: 19.99 * 100
    // gives 1998.9999999999998, which becomes 1999.
    const order = {
      appId: appid,
      cpOrderNumber: orderid,
      productName: name,
      productDesc: name,
      orderAmount: Math.round(price * 100),
      notifyUrl: `${centerUrl}/center/sdk/channel/confirm/vivo/`,
      extInfo: this.buyerId,
      vivoSignature: sign || '',
    };
    // This host takes the order as JSON text, while Xiaomi's adapter passes an object.
    return this.payAtHost({ orderInfo: JSON.stringify(order) });
  }
}

export class TessaneSDKMiNiXiaoMi extends QuickGameSDK<{ appid: string }> {
  protected override readonly defaults = { appid: '' };

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.XiaoMi;
  }

  override init(): void {
    // Starts with an empty account, so data from an earlier run of the adapter doesn't remain.
    globals.TessaneXiaoMi = { session: '', appAccountId: 0 };
  }

  protected override takeLogin({ session = '', appAccountId = 0 }: QuickLogin): object {
    globals.TessaneXiaoMi = { session, appAccountId };
    // Payments go by appAccountId and session here, so they take the place of the general uid and
    // token in the account.
    return { openId: String(appAccountId), token: session };
  }

  override getOrderMiniInfo() {
    const { session = '', appAccountId = 0 } = globals.TessaneXiaoMi ?? {};
    // The account id may be a number, but it's sent as text.
    return { session, appAccountId: String(appAccountId) };
  }

  protected override takePayment({ orderid, name, price, sign }: SdkPayParam): Promise<PaymentOutcome> {
    // Spreads the same session and account id that the order service was given, so order and
    // payment name the same account. A price of 30 becomes a feeValue of 3000.
    const orderInfo = {
      appId: this.settings.appid,
      ...this.getOrderMiniInfo(),
      cpOrderId: orderid,
      cpUserInfo: this.buyerId,
      displayName: name,
      feeValue: Math.round(price * 100),
      sign: sign || '',
    };
    return this.payAtHost({ orderInfo });
  }
}

export const adapters: Adapters = { TessaneSDKMiNiOppo, TessaneSDKMiNiVivo, TessaneSDKMiNiXiaoMi };
