/*
 * Runs the game on WeChat with the publisher's script for login, payment and role reports, while
 * sharing and the rest of the start come from `WxSdkBase`. `init` has to finish first: it loads
 * the script's module and keeps the global `TORVJS` in `torvjs`, on which the other calls rely.
 * Text checks don't touch the script but ask a web service.
 */
import { DI } from '#app/controller/di';
import type { CmdPlayerVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { ENModuleName } from '#main/en-module-name';
import { ModuleMgr } from '#main/module-mgr';
import type { LoginOutcome, RoleReport } from '../channel-sdk';
import type { Adapters } from '../editions';
import { logInAtTorv, payAtTorv, type Torv, toTorvPurchase, toTorvRole } from '../hosts/torv';
import { WxSdkBase } from '../hosts/wx-sdk-base';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

/** Code of the text check for a rejected text. */
const forbidden = 4004;

/** Adapter for the publisher's own edition on WeChat. */
export class WxSDK extends WxSdkBase<{ textCheckUrl: string }> {
  /**
   * Without a configured address, no text is checked.
   */
  protected override readonly defaults = { textCheckUrl: '' };
  private torvjs: { instance: Torv } | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.Weixin;
  }

  override isLocalSDK(): boolean {
    return true;
  }

  override async init(): Promise<void> {
    // Awaited before the global is read, so that a global set by the module is found.
    await ModuleMgr.inst.loadModule(ENModuleName.tm.VeskoWxSDK);
    this.torvjs = (globalThis as { TORVJS?: { instance: Torv } }).TORVJS;
    await super.init();
    this.torvjs?.instance.onInit(({ code }) =>
      this.log('初始化结束回调', code === 200 ? '成功' : '失败', code),
    );
    this.showShareMenu();
    this.onShareAppMessage();
  }

  protected override async logIn(): Promise<LoginOutcome> {
    FW.showTip(FW.G_W('登陆中'));
    const { instance } = this.torvjs!;
    const account = await logInAtTorv(instance);
    // Reached only if the login succeeded, because a rejected `logInAtTorv` leaves the method at
    // once.
    this.rememberInviter();
    instance.showMenu?.({ entryIconX: 0, entryIconY: 0 });
    return account;
  }

  protected override takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<boolean | undefined> {
    return payAtTorv(this.torvjs!.instance, toTorvPurchase(order, player));
  }

  protected override report(role: RoleReport): void {
    this.torvjs!.instance.reportRoleInfo(toTorvRole(role), () => this.log('上报角色信息', role.kind));
  }

  /** Rejects only forbidden texts. Other error codes of the service aren't the player's fault. */
  protected override async allowsText(content: string): Promise<boolean> {
    const { textCheckUrl } = this.settings;
    // Lets the text pass without a request when there is no service to ask.
    if (!textCheckUrl) return true;
    const openid = String(DI.ModelMgr.ModelAccount.getUserInfo()?.uid);
    const address = `${textCheckUrl}/app/sdk/v1/wx/msg-sec-check-2`;
    const answer = await FW.Http.postJson<{ code?: number }>(address, { openid, content, scene: 2 });
    // Throwing keeps a missing answer apart from a verdict: {code: 4004} returns false, {code:
    // 500} returns true, and no answer is an error for the caller to handle.
    if (!answer) throw new Error('The text check does not answer');
    return answer.code !== forbidden;
  }
}

export const adapters: Adapters = { WxSDK };
