import { DI } from '#app/controller/di';
import { Func } from '#framework/func';
import { ask, noTimeout } from '../ask';
import { ChannelSDK } from '../channel-sdk';
import { jsbSDKCallbackType } from '../native-messages';
import type { LoginCallback } from '../sdk-interface';
import { SDK_TYPE } from '../sdk-type';
import type { UserInfo } from '../user-info';
import { CallIOS } from './call-ios';

/** A message of the shell. */
interface ShellMessage {
  type?: string;
  /** JSON in the words of the edition's channel. */
  data?: string;
}

/**
 * What the editions on iOS share. Their channel lives in the shell around the client, which takes messages and answers
 * later, if at all.
 */
export class SDKIOSBase<Settings extends object = object> extends ChannelSDK<Settings> {
  private takeAccount: ((account: UserInfo) => void) | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.SDKIOS;
  }

  /**
   * Lets the shell ask for an account. It comes through `sdkLoginCallback` to whoever the login screen has registered,
   * and ends this wait, too. A shell that never answers leaves the player free to ask again.
   */
  override async login(_callback?: LoginCallback): Promise<UserInfo | null> {
    const wait = ask<UserInfo>(answer => {
      this.takeAccount = answer;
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

  /** Leads back to the login from anywhere, without the account. */
  switchloginOut(): Promise<void> {
    return DI.GameStateMgr.switchToLoginByMyself(false);
  }

  /** Hands the account on that the shell has logged in. */
  protected deliver(account: Partial<UserInfo>): void {
    const whole = this.toAccount(account);
    this.loginCallback?.(whole);
    this.takeAccount?.(whole);
  }
}
