import type { CmdPlayerVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { ScriptObject } from '#framework/script-object';
import type { SdkPayParam } from './sdk-pay-param';
import type { SDK_TYPE } from './sdk-type';
import type { UserInfo } from './user-info';

/** Kinds of role reports. */
export enum SendInfoType {
  null = '',
  EnterServer = 'enterServer',
  update = 'update',
  createRole = 'createRole',
  exitServer = 'exitServer',
}

/** Called with the account, or null if the login failed. `closed` is true if the player cancelled it. */
export type LoginCallback = (account: UserInfo | null, closed?: boolean) => void;

/** A chat message that the game server has accepted, for channels that monitor chats. */
export interface SentChatMessage {
  channel: number;
  message: string;
  /** Receiver of a private message; 0 and an empty name for others. */
  toUserId: Int64;
  toUserName: string;
}

/**
 * Adapter between the game and the channel that publishes it. Handles logins, payments, role reports and features of
 * the host. Each edition of the client has one:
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
 * Use it as `DI.SDKMgr.getSDK()`. The default methods stand for features that the channel doesn't offer.
 */
export abstract class SDKInterface extends ScriptObject {
  /** Receives accounts that arrive after `login` has returned, for example from native shells. */
  loginCallback: LoginCallback | undefined;

  abstract getUserType(): SDK_TYPE;

  /** Initializes the channel. Called before any login. */
  abstract init(): Promise<void> | void;

  /** Checks for updates of the client. Returns why the game can't start yet, or null if it can. */
  async wxCheckForUpdate(): Promise<string | null> {
    return null;
  }

  /**
   * Called after the player has accepted the agreement, for example to ask for permissions. The login continues if this
   * returns true.
   */
  abstract afterAgreement(): boolean;

  /**
   * Logs an account in. Calls back once with the account, or with null if there is none. Channels that answer later use
   * `loginCallback` instead.
   */
  abstract login(callback?: LoginCallback): Promise<UserInfo | null>;

  /**
   * Starts the payment for an order, and calls back when it succeeds. The game server delivers the goods.
   *
   * Adapters that know the result set `payFinish` of `ModelPublicData`: false on success, which restarts the timeout
   * for the game server's confirmation, and true on failure.
   */
  abstract pay(order: SdkPayParam, callback?: () => void, caller?: unknown): Promise<void> | void;

  /** Reports a role to the channel. Default: the player's own role. */
  abstract upDateUserInfo(kind: SendInfoType, player?: CmdPlayerVO): void;

  register(): void {}

  verification(): void {}

  exit(): void {}

  /** Called with a native shell's answer to a login, as JSON. */
  sdkLoginCallback(_answer: string): void {}

  setLoginCallBack(callback: LoginCallback): void {
    this.loginCallback = callback;
  }

  /** Whether to clear the account when the player leaves the game. */
  isNeedClearAccountWhenSwitch(): boolean {
    return true;
  }

  /** Whether payments are enabled. If not, everything that costs money is hidden. */
  isCanPay(): boolean {
    return true;
  }

  /** Like `isCanPay`, for things that are only hidden on iOS. */
  isCanPayAndroid(): boolean {
    return true;
  }

  /** Whether the login takes place inside the client. */
  isLocalSDK(): boolean {
    return false;
  }

  autoAgreement(): boolean {
    return false;
  }

  /** Returns null if the channel accepts the login code, or else the reason. */
  async verifyAccount(
    _account: string,
    _userType: SDK_TYPE,
    _code: string,
    _time: string,
    _extra: string,
  ): Promise<unknown> {
    return null;
  }

  /** Called with any message of a native shell, as JSON. */
  beCallByNativeWithInfo(_message: string): void {}

  callNativeWithInfo(_message: object): unknown {
    return undefined;
  }

  /** Logs the account out of the channel. The game clears its own data. */
  loginOut(): void {}

  removeSplashView(): void {}

  switchAccount(): void {}

  closeGame(): void {}

  showServer(): void {}

  /** Data that quick-game hosts add to an order. Texts aren't sent to the order service. */
  getOrderMiniInfo(): object | string | undefined {
    return undefined;
  }

  /** Returns whether a player's text is allowed. If not, the adapter has shown a tip. */
  async checkWorldForbid(_text: string): Promise<boolean> {
    return true;
  }

  hasCustomerService(): boolean {
    return false;
  }

  openCustomerService(): void {}

  /** Whether the host can add a shortcut to the desktop. */
  hasShortcut(): boolean {
    return false;
  }

  /** Calls back with whether the shortcut was added. */
  addShortcut(_callback: (added: boolean) => void): void {}

  checkShortcut(_callback: (exists: boolean) => void): void {}

  /** Whether the host has a sidebar from which players can start the game. */
  hasScene(): boolean {
    return false;
  }

  checkScene(_callback: (available: boolean) => void): void {}

  navigateToScene(): void {}

  chatMonitor(_message: SentChatMessage): void {}

  /** Tracks an event, such as the purchase of a pack. */
  trackEvent(_event: string, _detail: string): void {}

  /** Lets the player share the game with friends. Returns whether the host supports that. */
  shareAppMessage(_share: { sharePlayerId: Int64; serverId: number }): boolean {
    return false;
  }

  /** Whether the player has opened the game from the host's sidebar. */
  isSidebarCard(): boolean {
    return false;
  }

  /**
   * Starts, resumes or ends a recording of the screen. Calls back with the status: 1 recording, 2 paused, -1 stopped.
   */
  gameRecorderAuto(_callback?: (status: number) => void, _caller?: unknown): void {}

  /** Ends a recording without sharing it. */
  destroyGmeRecorder(): void {}
}
