/*
 * Connects the game to a publisher's web script, found as the global TorvJS once the scripts have
 * loaded. init starts the script without waiting for it, and login, payment and reports then go
 * through the same object. Shared helpers shape purchases and roles, and this class adds the
 * fields that the web page needs on top.
 */
import type { CmdPlayerVO } from '#app/generated/messages';
import { ask, loginTimeout } from '../ask';
import { ChannelSDK, type LoginOutcome, type RoleReport } from '../channel-sdk';
import type { Adapters } from '../editions';
import { payAtTorv, type Torv, toTorvPurchase, toTorvRole } from '../hosts/torv';
import { SendInfoType } from '../sdk-interface';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

/**
 * Everything is optional because the script's answer isn't checked before logIn reads it.
 */
interface WebLogin {
  uid?: string | number;
  username?: string;
  token?: string;
  channelId?: string;
  time?: number;
}

/** The publisher's script for web pages. */
export interface WebTorv extends Pick<Torv, 'canPay' | 'purchase' | 'reportRoleInfo'> {
  init(options: { appVersion: string; gameKey: string; debug: 'true' }, answer: () => void): void;
  login(answer: (login: WebLogin) => void): void;
  logout(answer: () => void): void;
}

/** Kinds of reports that the channel distinguishes. All others have no type. */
const namedReports = [SendInfoType.EnterServer, SendInfoType.createRole, SendInfoType.update];

/** Adapter for the publisher's web page. Shares its accounts with the WeChat edition. */
export class QuorinH5SDK extends ChannelSDK<{ gameKey: string; centerUrl: string }> {
  protected override readonly defaults = { gameKey: '', centerUrl: '' };
  private torvjs: WebTorv | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.QuorinH5;
  }

  /** Doesn't wait for the channel's initialization. */
  override async init(): Promise<void> {
    // If the scripts don't load, torvjs stays undefined and the init call below is skipped. Login,
    // payment and reports need the object to exist.
    if (await this.loadScripts()) this.torvjs = (globalThis as { TorvJS?: WebTorv }).TorvJS;
    const { gameKey } = this.settings;
    this.torvjs?.init({ appVersion: '0.0.1', gameKey, debug: 'true' }, () => this.log('初始化结束'));
  }

  protected override async logIn(): Promise<LoginOutcome> {
    // The script has a single callback for its answer, so a failed login shows only in the missing
    // uid.
    const login = await ask<WebLogin>(answer => this.torvjs!.login(answer), loginTimeout);
    const { uid, token, username: name = '', channelId = '', time = 0 } = login;
    // An empty text or 0 counts as no account too. Throwing here keeps an account with the id
    // "undefined" from being built.
    if (!uid) throw new Error('The channel has given no account');
    // The same token fills both token and loginToken.
    const account = { openId: String(uid), uid, name, token, loginToken: token, channelId };
    return { ...account, timeStamp: time, creatTime: time };
  }

  protected override takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<boolean | undefined> {
    // The fields after the spread win over any of the same name from toTorvPurchase. Level and VIP
    // level are sent as text.
    return payAtTorv(this.torvjs!, {
      ...toTorvPurchase(order, player),
      roleLevel: String(player.level),
      roleVip: String(player.vipLevel),
      notifyUrl: `${this.settings.centerUrl}/center/sdk/channel/confirm/quorinH5/`,
    });
  }

  protected override report(role: RoleReport): void {
    const record = toTorvRole(role);
    // The spread comes last, so for kinds outside namedReports an empty reportType replaces the
    // one from toTorvRole. For the named kinds the record goes out unchanged.
    const unnamed = namedReports.includes(role.kind) ? {} : { reportType: '' };
    this.torvjs!.reportRoleInfo({ ...record, ...unnamed }, () => this.log('上报角色信息', role.kind));
  }

  override loginOut(): void {
    // The answer is ignored, so the game's own account and screen stay as they are here.
    this.torvjs?.logout(() => {});
  }
}

export const adapters: Adapters = { QuorinH5SDK };
