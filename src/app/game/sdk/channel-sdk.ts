import { DI } from '#app/controller/di';
import type { CmdPlayerVO } from '#app/generated/messages';
import { settings } from '#app/utils/settings';
import { FW } from '#framework/fw';
import { isPrivateAddress } from '#platform/host/private-address';
import { type ForeignScript, loadScript } from '#platform/host/script';
import { type LoginCallback, SDKInterface, type SendInfoType } from './sdk-interface';
import type { SdkPayParam } from './sdk-pay-param';
import type { UserInfo } from './user-info';

/** What came of a login: the account; "closed" when the player gave up; or nothing to tell him. */
export type LoginOutcome = Partial<UserInfo> | 'closed' | undefined;

/**
 * What came of a payment: whether the channel has the money; "answered" where it only says that it is done, and the game
 * server knows how it went; nothing where it never says anything.
 */
export type PaymentOutcome = boolean | 'answered' | undefined;

/** What channels are told of a role. */
export interface RoleReport {
  readonly kind: SendInfoType;
  readonly player: CmdPlayerVO;
  readonly serverId: number;
  readonly serverName: string;
}

/**
 * The road that all channels share. An adapter on it only says what its channel calls things:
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
 *     const { uid, token } = await ask<SomeAccount>(answer => this.some!.login(answer), loginPatience);
 *     return { openId: uid, token };
 *   }
 *   …
 * }
 * ```
 *
 * Whatever fails on the way ends here: the player reads that it did, and nobody who calls an adapter has to catch.
 */
export abstract class ChannelSDK<Settings extends object = object> extends SDKInterface {
  /** The settings that the adapter reads, as they are where neither edition nor build sets them. */
  protected readonly defaults: Settings = {} as Settings;
  /** What the edition sets its own way, see `editions`. */
  protected readonly edition: Partial<Settings> = {};

  /** What the player reads when his payment fails and his text is refused. */
  protected readonly paymentTip: string = '支付失败';
  protected readonly textTip: string = '文本含有敏感词';

  /** How often the player has asked for a login. When an old one fails, he has long gone on. */
  protected logins = 0;
  /** Whether a script of the channel is missing, which the player has read. Who logs in has it loaded again. */
  protected lacksScripts = false;

  protected get settings(): Settings {
    return { ...this.defaults, ...this.edition, ...(settings.channel.own as Partial<Settings>) };
  }

  // ---- What an adapter says of its channel

  /** Logs an account in. Fails when the channel refuses, and gives nothing where the account comes later by itself. */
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

  // ---- The road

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
   * Runs the channel's own scripts, one after another, from the addresses that the build names. Gives whether they are
   * there; the player reads when they are not.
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

  /** Tells the player that the channel's part of the login isn't there. */
  protected showNotReady(): void {
    FW.showTip(FW.G_W('登录组件加载失败，请检查网络后重试'));
  }

  /** An account as all channels have it, with what this one says of it. */
  protected toAccount(account: Partial<UserInfo>): UserInfo {
    const unknown = { name: '', key: '', channelId: '', timeStamp: 0, creatTime: 0 };
    return { ...unknown, userType: this.getUserType(), isOK: true, ...account };
  }
}

/** Says what is wrong with the build itself, although builds of a channel keep the console silent. */
function notifyPublisher(mistake: string): Error {
  const error = new Error(mistake);
  reportError(error);
  return error;
}

/** Only over a line that nobody can change things on. The address is new each time, so that no old script is kept. */
async function loadPrivately({ address, integrity }: ForeignScript): Promise<void> {
  if (!isPrivateAddress(address)) throw new Error(`${address} is not secure`);
  await loadScript({ address: `${address}?dummy=${Math.random()}`, integrity });
}
