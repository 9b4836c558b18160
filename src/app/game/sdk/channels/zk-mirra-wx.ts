/*
 * Serves several WeChat editions through one script object, the global `VeskoSDK`, while
 * `WxSdkBase` covers the host itself. `init` loads the script's module, stores the object in
 * `dwelSdk` and starts it; login, payment, role reports and text checks then go through it. The
 * editions at the end differ only in user type and game id.
 */
import type { CmdPlayerVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { Func } from '#framework/func';
import { ENModuleName } from '#main/en-module-name';
import { ModuleMgr } from '#main/module-mgr';
import { ask, loginTimeout } from '../ask';
import type { LoginOutcome, PaymentOutcome, RoleReport } from '../channel-sdk';
import { type Adapters, editions } from '../editions';
import { askMirraAboutText, type MirraMiniGame, toMirraPayment, toMirraRole } from '../hosts/mirra-mini-game';
import { WxSdkBase } from '../hosts/wx-sdk-base';
import { SendInfoType } from '../sdk-interface';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

/** Base class for the publisher's WeChat editions on discount channels. */
export class ZKMirraWxBase extends WxSdkBase<{ sdkGameId: number; sdkGameKey: string }> {
  /**
   * Each edition below replaces the game id.
   */
  protected override readonly defaults = { sdkGameId: 0, sdkGameKey: '' };
  private dwelSdk: MirraMiniGame | undefined;

  override getUserType(): SDK_TYPE {
    // Applies to the class itself. The editions below name their own types.
    return SDK_TYPE.KolmZK;
  }

  override isLocalSDK(): boolean {
    return true;
  }

  override async init(): Promise<void> {
    await ModuleMgr.inst.loadModule(ENModuleName.tm.mirraMiniGameSDK);
    // Read only after the module has loaded, so that a global set by it is found. If there is
    // none, the start still completes, because `initSDK` is called only on an existing object.
    this.dwelSdk = (globalThis as { VeskoSDK?: MirraMiniGame }).VeskoSDK;
    await super.init();
    const { sdkGameId, sdkGameKey } = this.settings;
    this.dwelSdk?.initSDK(sdkGameId, sdkGameKey, true, () => this.log('初始化结束'));
  }

  protected override async logIn(): Promise<LoginOutcome> {
    const text = await ask<unknown>(answer => this.dwelSdk!.getSDKLogin(answer), loginTimeout);
    // The answer is expected as JSON text. If parsing yields null or undefined, the empty object
    // keeps the destructuring from failing.
    const { uid, token } = Func.getJsonDataByStr<{ uid?: string; token?: string }>(String(text)) ?? {};
    this.rememberInviter();
    return { openId: String(uid), uid, token, timeStamp: TimeUtil.LocalNow() };
  }

  /** The channel doesn't report the result. Only the game server knows it. */
  protected override async takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<PaymentOutcome> {
    // The method doesn't wait for the player: it returns as soon as the script has been called,
    // and the callback only writes to the log.
    this.dwelSdk!.sdkPay(toMirraPayment(order, player), () => this.log('支付结束', order.orderid));
    return undefined;
  }

  protected override report(role: RoleReport): void {
    const { kind, player } = role;
    const more = {
      power: player.power,
      party_name: player.guildName,
      last_login_time: TimeUtil.LocalNow(),
      type: kind === SendInfoType.createRole ? '1' : '2',
    };
    this.dwelSdk!.sdkRoleInfo({ ...toMirraRole(role), ...more }, () => this.log('上报角色信息', kind));
  }

  protected override async allowsText(text: string): Promise<boolean> {
    // An empty text passes unasked, and so does every text if the script offers no check.
    if (!text || !this.dwelSdk?.sdkmsgSecCheck) return true;
    const { errcode } = (await askMirraAboutText(this.dwelSdk, text)) as { errcode?: number | string };
    // Success may arrive as a number, as the string '0' or as an empty string. Any other code
    // rejects the text, and so does an answer without one.
    return errcode === 0 || errcode === '0' || errcode === '';
  }
}

/**
 * `ZKXcxdwel2SDK` has the same user type as the base class but still needs its entry for the game
 * id.
 */
export const adapters: Adapters = editions(ZKMirraWxBase, {
  ZKArdelXcxSDK: { userType: SDK_TYPE.ZKArdel, sdkGameId: 501 },
  ZKXcxCoriv: { userType: SDK_TYPE.ZKCoriv, sdkGameId: 458 },
  ZKXcxDunmarSDK: { userType: SDK_TYPE.ZKXcxDunmar, sdkGameId: 455 },
  ZKXcxdwel2SDK: { userType: SDK_TYPE.KolmZK, sdkGameId: 446 },
  ZKBrevoXcxSDK: { userType: SDK_TYPE.ZKBrevo, sdkGameId: 511 },
});
