/*
 * Runs the publisher's edition on Douyin: the inherited class covers the host, and the publisher's
 * global TORVJS handles logins, payments and role reports. init picks up that object first, and
 * the later calls need it. Chat text takes a separate path, over HTTP to a checking service, with
 * the access token from the player's account.
 */
import { DI } from '#app/controller/di';
import type { CmdPlayerVO } from '#app/generated/messages';
import { requestJson } from '#platform/host/http';
import type { LoginOutcome, PaymentOutcome, RoleReport } from '../channel-sdk';
import type { Adapters } from '../editions';
import { DouyinSdkBase } from '../hosts/douyin-sdk-base';
import { miniGameApi } from '../hosts/mini-game-api';
import { logInAtTorv, payAtTorv, type Torv, toTorvPurchase, toTorvRole } from '../hosts/torv';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

interface Hit {
  hit?: boolean | number;
}

/**
 * One entry for each submitted task, with its own hit and optional detailed results in predicts.
 */
interface TextCheck {
  data?: (Hit & { code: number; predicts?: Hit[] | null })[];
}

/** Adapter for the publisher's own edition on Douyin. */
export class VeskoDouyin extends DouyinSdkBase<{ textCheckUrl: string }> {
  protected override readonly defaults = { textCheckUrl: '' };
  protected override readonly textTip = '文本有敏感字符';
  private torvjs: { instance: Torv } | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.VeskoDouyin;
  }

  override isLocalSDK(): boolean {
    return true;
  }

  override async init(): Promise<void> {
    this.torvjs = (globalThis as { TORVJS?: { instance: Torv } }).TORVJS;
    // The base class finishes its own initialization before the listener for the publisher's
    // result is added. That result is only logged, with 200 as success, and init doesn't wait for
    // it.
    await super.init();
    this.torvjs?.instance.onInit(({ code }) => this.log('初始化结束', code === 200 ? '成功' : '失败', code));
    miniGameApi().showShareMenu?.({ menus: ['share', 'record'] });
  }

  protected override logIn(): Promise<LoginOutcome> {
    return logInAtTorv(this.torvjs!.instance);
  }

  protected override takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<PaymentOutcome> {
    return payAtTorv(this.torvjs!.instance, toTorvPurchase(order, player));
  }

  protected override report(role: RoleReport): void {
    this.torvjs!.instance.reportRoleInfo(toTorvRole(role), () => this.log('上报角色信息', role.kind));
  }

  protected override async allowsText(content: string): Promise<boolean> {
    const { textCheckUrl } = this.settings;
    // Without an address no check is configured, and any text passes.
    if (!textCheckUrl) return true;
    const token = DI.ModelMgr.ModelAccount.getUserInfo()?.douyinAccessToken;
    // Lacking a token is an error and not a pass, so text isn't let through unchecked.
    if (!token) throw new Error('The host has given no token for the text check');
    const address = `${textCheckUrl}/api/v2/tags/text/antidirt`;
    // Sends a single task, which is why only the first entry of the answer is read below.
    const options = { json: { tasks: [{ content }] }, headers: { 'X-Token': token } };
    const { data } = (await requestJson(address, options)) as TextCheck;
    const checked = data?.[0];
    // Only code 0 means that the text was examined. A missing entry gives undefined and is refused
    // in the same way.
    if (checked?.code !== 0) throw new Error('The text check has not looked at it');
    // Looks at the entry and its details together. With hit false and predicts of [{ hit: false },
    // { hit: 1 }], the last one counts as a hit and the text is refused. If predicts is null, only
    // the entry itself decides.
    return ![checked, ...(checked.predicts ?? [])].some(({ hit }) => hit);
  }
}

export const adapters: Adapters = { VeskoDouyin };
