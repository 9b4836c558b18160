import { DI } from '#app/controller/di';
import { Func } from '#framework/func';
import { ask, noTimeout } from '../ask';
import { ChannelSDK } from '../channel-sdk';
import { jsbSDKCallbackType } from '../native-messages';
import type { LoginCallback } from '../sdk-interface';
import { SDK_TYPE } from '../sdk-type';
import type { UserInfo } from '../user-info';
import { CallIOS } from './call-ios';

interface ShellMessage {
  type?: string;
  /** JSON in the channel's format. */
  data?: string;
}

/**
 * Base class for editions on iOS, whose channel runs in the native shell. The shell answers messages later, if at all.
 */
export class SDKIOSBase<Settings extends object = object> extends ChannelSDK<Settings> {
  private resolveLogin: ((account: UserInfo) => void) | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.SDKIOS;
  }

  /**
   * Requests a login from the shell. The account arrives through `sdkLoginCallback`, which also resolves this promise.
   * There is no timeout, but the player can try again.
   */
  override async login(_callback?: LoginCallback): Promise<UserInfo | null> {
    const wait = ask<UserInfo>(answer => {
      this.resolveLogin = answer;
      this.callNativeWithInfo({ msgType: jsbSDKCallbackType.login });
    }, noTimeout);
    return wait.catch(() => null);
  }

  override callNativeWithInfo(message: object): unknown {
    return CallIOS.getInatance().send(message);
  }

  override beCallByNativeWithInfo(text: string): void {
    const { type, data = '' } = Func.getJsonDataByStr<ShellMessage>(text) ?? {};
    switch (type) {
      case jsbSDKCallbackType.login:
        this.sdkLoginCallback(data);
        break;
      case jsbSDKCallbackType.loginOut:
      case jsbSDKCallbackType.toLoginOut:
      case jsbSDKCallbackType.toMenuLoginOut:
        void this.switchloginOut();
        break;
      default:
        this.log('原生消息', type);
    }
  }

  /** Returns to the login screen and clears the account. */
  switchloginOut(): Promise<void> {
    return DI.GameStateMgr.switchToLoginByMyself(false);
  }

  /** Passes the account to the callback and to the pending login. */
  protected deliver(account: Partial<UserInfo>): void {
    const whole = this.toAccount(account);
    this.loginCallback?.(whole);
    this.resolveLogin?.(whole);
  }
}
