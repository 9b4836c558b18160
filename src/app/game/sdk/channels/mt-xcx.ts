import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { retry } from '#main/retry';
import type { LoginOutcome, PaymentOutcome } from '../channel-sdk';
import type { Adapters } from '../editions';
import { askHost, type HostAnswer, type MiniGameApi } from '../hosts/mini-game-api';
import { WxSdkBase } from '../hosts/wx-sdk-base';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

interface MeituanApi extends Omit<MiniGameApi, 'addShortcut'> {
  login?(question: HostAnswer<{ code?: string }>): void;
  requestMidasPayment?(request: Record<string, unknown> & HostAnswer): void;
  addShortcut?(request: Record<string, unknown> & HostAnswer): void;
  supportShortcut?(question: { operation: number } & HostAnswer): void;
}

/** The host's product ids by price in yuan. */
const productIds: Readonly<Record<number, number>> = {
  ...{ 1: 1, 3: 2, 5: 3, 6: 4, 10: 5, 12: 6, 18: 7, 25: 8, 30: 9, 50: 10, 60: 11, 68: 12, 98: 13, 100: 14 },
  ...{ 128: 15, 150: 16, 168: 17, 198: 18, 200: 19, 328: 20, 500: 21, 648: 22, 1000: 23, 8: 24, 88: 25 },
  ...{ 108: 26, 118: 27, 148: 28, 998: 29, 1988: 30, 20: 31, 28: 32, 58: 33, 288: 34, 388: 35, 488: 36 },
  ...{ 688: 37, 888: 38 },
};

/** Minimum version of the host for payments on iOS. */
const minVersion = [12, 18, 200];

/** Milliseconds between attempts to log in. */
const retryDelays = Array<number>(8).fill(666);

/** Adapter for the Meituan app, whose host is similar to WeChat. */
export class MTXcx extends WxSdkBase<{ miniGameId: string; launchChannel: string; shortcutHost: string }> {
  protected override readonly defaults = { miniGameId: '', launchChannel: '', shortcutHost: '' };

  protected override get api(): MeituanApi | undefined {
    const { mt, wx } = globalThis as { mt?: MeituanApi; wx?: MeituanApi };
    return mt ?? wx;
  }

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.MTXcx;
  }

  override isLocalSDK(): boolean {
    return true;
  }

  override autoAgreement(): boolean {
    return true;
  }

  /** Doesn't wait for the update check. The player is asked as soon as there is a result. */
  override async wxCheckForUpdate(): Promise<null> {
    void super.wxCheckForUpdate();
    return null;
  }

  /** The host only returns a code. The center server looks up the account. */
  protected override async logIn(): Promise<LoginOutcome> {
    const { wx } = globalThis as { wx?: MeituanApi };
    const question = () => askHost<{ code?: string }>(answer => wx!.login!(answer)).catch(() => null);
    const token = await retry(async () => (await question())?.code ?? null, retryDelays);
    return token ? { openId: '', uid: '', token } : undefined;
  }

  // ---- Payment

  /** Always dispatches `CmdPayBC` at the end, so that offers refresh and the player can buy again. */
  protected override async takePayment(order: SdkPayParam): Promise<PaymentOutcome> {
    const api = this.api;
    if (!api) return undefined;
    const refusal = await this.findRefusal(api, order);
    if (refusal === undefined) await this.requestPayment(api, order);
    else if (refusal) FW.showTip(FW.G_W(refusal));
    DI.Net.eventProxy.execute('CmdPayBC');
    return undefined;
  }

  getMTProductId(price: number): number {
    return productIds[price] ?? 0;
  }

  /** Returns whether the host supports payments on iOS. An unknown version counts as new. */
  async checkIOSVersion(): Promise<boolean> {
    const api = this.api;
    if (!api?.getSystemInfo) return true;
    const info = await askHost<{ SDKVersion?: string }>(answer => api.getSystemInfo!(answer)).catch(
      () => null,
    );
    const version = info?.SDKVersion?.split('.').map(Number) ?? [];
    if (version.length < minVersion.length) return true;
    const at = minVersion.findIndex((least, index) => version[index] !== least);
    return at < 0 || version[at] > minVersion[at];
  }

  /** Returns why the payment isn't possible, as a tip. The text is empty if the host has no product with this price. */
  private async findRefusal(api: MeituanApi, { price }: SdkPayParam): Promise<string | undefined> {
    if (EngineMain.isIOS && !(await this.checkIOSVersion())) {
      return '当前美团APP版本过低，未开通iOS支付，请升级最新版本';
    }
    if (!this.getMTProductId(price)) return '';
    return api.requestMidasPayment ? undefined : '系统版本过低,暂不支持支付!';
  }

  private requestPayment(api: MeituanApi, { price, orderid }: SdkPayParam): Promise<void> {
    const { openId, douyinAccessToken } = DI.ModelMgr.ModelAccount.getUserInfo() ?? {};
    return new Promise(complete => {
      api.requestMidasPayment!({
        mgcId: String(openId),
        appId: this.settings.miniGameId,
        accessToken: douyinAccessToken,
        productId: String(this.getMTProductId(price)),
        bizOrderNo: orderid,
        success: () => this.log('支付成功', orderid),
        fail: error => this.log('支付失败', orderid, error),
        complete,
      });
    });
  }

  // ---- Desktop shortcut

  override hasShortcut(): boolean {
    return true;
  }

  override addShortcut(callback: (added: boolean) => void): void {
    const api = this.api;
    if (api?.addShortcut) {
      api.addShortcut({
        ...this.describeShortcut(),
        success: () => callback(true),
        fail: () => callback(false),
      });
      return;
    }
    if (api) FW.showTip(FW.G_W('系统版本过低,暂不支持添加桌面快捷方式!'));
    callback(false);
  }

  /** The host only reports whether it can add a shortcut. */
  override checkShortcut(callback: (exists: boolean) => void): void {
    const { mt } = globalThis as { mt?: MeituanApi };
    if (!mt?.supportShortcut) callback(false);
    else mt.supportShortcut({ operation: 1, success: () => callback(true), fail: () => callback(false) });
  }

  private describeShortcut() {
    const { miniGameId, launchChannel, shortcutHost } = this.settings;
    const playerId = DI.CacheMgr.getCmdPlayer()?.playerId;
    const query = new URLSearchParams({
      mgc_id: miniGameId,
      inner_source: '10826_desk',
      query: 'inner_source=10826_desk',
      lch: launchChannel,
      _page_new: '1',
    });
    return {
      shortcutType: 2,
      id: `gameid_${playerId}`,
      label: FW.G_W('关山点兵'),
      target: `imeituan://${shortcutHost}/mgc?${query}`,
      widgetProviderId: `gameid_widget_${playerId}`,
    };
  }
}

export const adapters: Adapters = { MTXcx };
