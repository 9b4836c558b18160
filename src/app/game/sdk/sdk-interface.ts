import type { CmdPlayerVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { ScriptObject } from '#framework/script-object';
import type { SdkPayParam } from './sdk-pay-param';
import type { SDK_TYPE } from './sdk-type';
import type { UserInfo } from './user-info';

/** The kinds of reports on a role. */
export enum SendInfoType {
  null = '',
  EnterServer = 'enterServer',
  update = 'update',
  createRole = 'createRole',
  exitServer = 'exitServer',
}

/**
 * Takes what a login has led to: the account, or nothing. `closed` tells that the player gave up, as against a
 * channel that refused.
 */
export type LoginCallback = (account: UserInfo | null, closed?: boolean) => void;

/** A chat message that the game server has accepted, for the channel to look through. */
export interface SentChatMessage {
  channel: number;
  message: string;
  /** The player whom a private message is for; 0 and nothing for others. */
  toUserId: Int64;
  toUserName: string;
}

/**
 * What stands between the game and the channel that publishes it: it logs the account in, takes payments, reports
 * roles and reaches what the host offers. Each edition of the client has one adapter:
 *
 * ```ts
 * export class OppoSDK extends SDKInterface {
 *   override getUserType() {
 *     return SDK_TYPE.Oppo;
 *   }
 *   …
 * }
 * ```
 *
 * It is reached as `DI.SDKMgr.getSDK()`. What an adapter leaves out is not offered by its channel.
 */
export abstract class SDKInterface extends ScriptObject {
  /** Takes the accounts that arrive after `login` has returned, as from native shells. */
  loginCallback: LoginCallback | undefined;

  abstract getUserType(): SDK_TYPE;

  /** Makes the channel ready. Nobody logs in before. */
  abstract init(): Promise<void> | void;

  /** Asks the host for a newer client. Gives why the game can't start before that; nothing when it can. */
  async wxCheckForUpdate(): Promise<string | null> {
    return null;
  }

  /** The player has accepted the agreement: the time to ask for permissions. The login goes on when this is true. */
  abstract afterAgreement(): boolean;

  /**
   * Logs an account in. The callback is called once: with the account, or with nothing when there is none. A channel
   * that answers later calls `loginCallback` instead.
   */
  abstract login(callback?: LoginCallback): Promise<UserInfo | null>;

  /**
   * Takes the payment for an order, and calls back when it has been made. The goods come from the game server.
   *
   * An adapter that learns how a payment went sets `payFinish` of `ModelPublicData`: to false when the channel has
   * taken it, which gives the game server time to confirm, and to true when it has not.
   */
  abstract pay(order: SdkPayParam, callback?: () => void, caller?: unknown): Promise<void> | void;

  /** Tells the channel about a role; about the player's own when none is given. */
  abstract upDateUserInfo(kind: SendInfoType, player?: CmdPlayerVO): void;

  register(): void {}

  verification(): void {}

  exit(): void {}

  /** Takes the answer of a native shell to a login, as JSON. */
  sdkLoginCallback(_answer: string): void {}

  setLoginCallBack(callback: LoginCallback): void {
    this.loginCallback = callback;
  }

  /** Whether an account is forgotten when its player leaves the game. */
  isNeedClearAccountWhenSwitch(): boolean {
    return true;
  }

  /** Whether the player may see what costs money. */
  isCanPay(): boolean {
    return true;
  }

  /** The same for what hosts on iOS never show. */
  isCanPayAndroid(): boolean {
    return true;
  }

  /** Whether accounts log in inside the client. */
  isLocalSDK(): boolean {
    return false;
  }

  autoAgreement(): boolean {
    return false;
  }

  /** Gives nothing when the channel accepts the login code, else why not. */
  async verifyAccount(
    _account: string,
    _userType: SDK_TYPE,
    _code: string,
    _time: string,
    _extra: string,
  ): Promise<unknown> {
    return null;
  }

  /** Takes any message of a native shell, as JSON. */
  beCallByNativeWithInfo(_message: string): void {}

  callNativeWithInfo(_message: object): unknown {
    return undefined;
  }

  /** Logs the account out of the channel. The game forgets it by itself. */
  loginOut(): void {}

  removeSplashView(): void {}

  switchAccount(): void {}

  closeGame(): void {}

  showServer(): void {}

  /** What quick-game hosts add to an order. A text is not for the order service. */
  getOrderMiniInfo(): object | string | undefined {
    return undefined;
  }

  /** Whether others may read a text that the player wrote. Where they may not, the adapter has told the player. */
  async checkWorldForbid(_text: string): Promise<boolean> {
    return true;
  }

  hasCustomerService(): boolean {
    return false;
  }

  openCustomerService(): void {}

  /** Whether the player can put the game on the desktop. */
  hasShortcut(): boolean {
    return false;
  }

  /** Calls back with whether the game is on the desktop now. */
  addShortcut(_callback: (added: boolean) => void): void {}

  checkShortcut(_callback: (exists: boolean) => void): void {}

  /** Whether the host has a sidebar from which players come back. */
  hasScene(): boolean {
    return false;
  }

  checkScene(_callback: (available: boolean) => void): void {}

  navigateToScene(): void {}

  chatMonitor(_message: SentChatMessage): void {}

  /** Counts something that the player did, such as buying a pack. */
  trackEvent(_event: string, _detail: string): void {}

  /** Lets the player send the game to friends. Gives whether the host could. */
  shareAppMessage(_share: { sharePlayerId: Int64; serverId: number }): boolean {
    return false;
  }

  /** Whether the player came from the host's sidebar. */
  isSidebarCard(): boolean {
    return false;
  }

  /** Starts or stops recording the screen. Calls back with how it stands: 1 records, 2 pauses, -1 has stopped. */
  gameRecorderAuto(_callback?: (status: number) => void, _caller?: unknown): void {}

  /** Ends a recording and shares nothing. */
  destroyGmeRecorder(): void {}
}
