import { DI } from '#app/controller/di';
import type { CmdPlayerVO } from '#app/generated/messages';
import { settings } from '#app/utils/settings';
import { FW } from '#framework/fw';
import { isPrivateAddress } from '#platform/host/private-address';
import { type ForeignScript, loadScript } from '#platform/host/script';
import { type LoginCallback, SDKInterface, type SendInfoType } from './sdk-interface';
import type { SdkPayParam } from './sdk-pay-param';
import type { UserInfo } from './user-info';

/** Result of a login: the account, "closed" if the player cancelled, or `undefined` if there is nothing to report. */
export type LoginOutcome = Partial<UserInfo> | 'closed' | undefined;

/**
 * Result of a payment: whether the channel has received the money, "answered" if it only reports the end and the game
 * server knows the result, or `undefined` if it reports nothing.
 */
export type PaymentOutcome = boolean | 'answered' | undefined;

/** Data about a role that channels receive. */
export interface RoleReport {
  readonly kind: SendInfoType;
  readonly player: CmdPlayerVO;
  readonly serverId: number;
  readonly serverName: string;
}

/**
 * Base class of channel adapters. An adapter only translates between the client and its channel:
 *
 * ```ts
 * export class SomeSDK extends ChannelSDK<{ appKey: string }> {
 *   protected override readonly defaults = { appKey: '' };
 *   private some: Some | undefined;
 *
 *   override async init() {
 *     if (await this.loadScripts()) this.some = globalThis.Some;
 *     await ask(done => this.some?.init(this.settings.appKey, done));
 *   }
 *
 *   protected override async logIn() {
 *     const { uid, token } = await ask<SomeAccount>(answer => this.some!.login(answer), loginTimeout);
 *     return { openId: uid, token };
 *   }
 *   …
 * }
 * ```
 *
 * Adapters may throw: this class catches errors and shows a tip. Callers needn't catch anything.
 */
export abstract class ChannelSDK<Settings extends object = object> extends SDKInterface {
  /** Default settings. The edition and the build can override them. */
  protected readonly defaults: Settings = {} as Settings;
  /** Settings of the edition, see `editions`. */
  protected readonly edition: Partial<Settings> = {};

  /** Tips for a failed payment and for a rejected text. */
  protected readonly paymentTip: string = '支付失败';
  protected readonly textTip: string = '文本含有敏感词';

  /** Number of login attempts. Failures of earlier attempts are ignored. */
  protected logins = 0;
  /** Whether a script of the channel failed to load. The next login loads it again. */
  protected lacksScripts = false;

  protected get settings(): Settings {
    return { ...this.defaults, ...this.edition, ...(settings.channel.own as Partial<Settings>) };
  }

  // ---- Implemented by adapters

  /**
   * Logs an account in. Throws if the channel refuses. Returns `undefined` if the account arrives later through a
   * callback.
   */
  protected async logIn(): Promise<LoginOutcome> {
    return undefined;
  }

  protected async takePayment(_order: SdkPayParam, _player: CmdPlayerVO): Promise<PaymentOutcome> {
    return undefined;
  }

  protected report(_role: RoleReport): void {}

  protected async allowsText(_text: string): Promise<boolean> {
    return true;
  }

  // ---- Shared by all adapters

  override init(): Promise<void> | void {}

  override afterAgreement(): boolean {
    return true;
  }

  override async login(callback?: LoginCallback): Promise<UserInfo | null> {
    const login = ++this.logins;
    try {
      if (this.lacksScripts) {
        this.lacksScripts = false;
        await this.init();
      }
      const outcome = await this.logIn();
      if (outcome && outcome !== 'closed') {
        if (!outcome.token) throw new Error('The channel has given no account');
        const account = this.toAccount(outcome);
        callback?.(account, true);
        return account;
      }
      if (outcome) callback?.(null, true);
    } catch (error) {
      this.error('登录失败', error);
      if (login === this.logins) callback?.(null);
    }
    return null;
  }

  override async pay(order: SdkPayParam, callback?: () => void, caller?: unknown): Promise<void> {
    const outcome = await this.takePayment(order, DI.CacheMgr.getCmdPlayer()!).catch(error => {
      this.error('支付失败', error);
      return false;
    });
    if (typeof outcome === 'boolean') DI.ModelMgr.ModelPublicData.payFinish = !outcome;
    if (outcome) callback?.call(caller);
    else if (outcome === false && this.paymentTip) FW.showTip(FW.G_W(this.paymentTip));
  }

  override upDateUserInfo(kind: SendInfoType, player = DI.CacheMgr.getCmdPlayer()): void {
    const { serverId, serverInfo } = DI.ModelMgr.ModelServer;
    if (!player || !serverInfo?.name) {
      this.log('没有角色或服务器', kind);
      return;
    }
    try {
      this.report({ kind, player, serverId, serverName: serverInfo.name });
    } catch (error) {
      this.error('上报角色信息失败', error);
    }
  }

  override async checkWorldForbid(text: string): Promise<boolean> {
    try {
      if (await this.allowsText(text)) return true;
      FW.showTip(FW.G_W(this.textTip));
    } catch (error) {
      this.error('文本检查失败', error);
      FW.showTip(FW.G_W('网络连接失败，请检查网络后重试'));
    }
    return false;
  }

  /**
   * Loads the channel's scripts, one after another, from the build's settings. Returns whether that succeeded, and
   * shows a tip if not.
   */
  protected async loadScripts(): Promise<boolean> {
    const { scripts } = settings.channel;
    try {
      if (!scripts.length) throw notifyPublisher('The build names no script of the channel');
      for (const script of scripts) await loadPrivately(script);
      return true;
    } catch (error) {
      this.error(error);
      this.lacksScripts = true;
      this.showNotReady();
      return false;
    }
  }

  /** Shows a tip that the channel's login component isn't available. */
  protected showNotReady(): void {
    FW.showTip(FW.G_W('登录组件加载失败，请检查网络后重试'));
  }

  /** Adds default values to an account. */
  protected toAccount(account: Partial<UserInfo>): UserInfo {
    const unknown = { name: '', key: '', channelId: '', timeStamp: 0, creatTime: 0 };
    return { ...unknown, userType: this.getUserType(), isOK: true, ...account };
  }
}

/** Reports a mistake in the build's settings. Channel builds hide the console, but not these errors. */
function notifyPublisher(mistake: string): Error {
  const error = new Error(mistake);
  reportError(error);
  return error;
}

/** Loads a script over a secure connection only. The random parameter bypasses caches. */
async function loadPrivately({ address, integrity }: ForeignScript): Promise<void> {
  if (!isPrivateAddress(address)) throw new Error(`${address} is not secure`);
  await loadScript({ address: `${address}?dummy=${Math.random()}`, integrity });
}
