/*
 * Adapts a publisher's Android shell for a family of editions that differ mostly in their user
 * type. The inherited shell class does most of the work, and the classes here change the start,
 * the permissions, one payment field and the login result. Most editions derive from VeskoDornSDK
 * and so share its check after login.
 */
import type { CmdPlayerVO } from '#app/generated/messages';
import type { LoginOutcome } from '../channel-sdk';
import { type Adapters, editions } from '../editions';
import { AndroidShellSDK } from '../hosts/android-shell-sdk';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

/** Base class for the older publisher's editions on Android. The shell starts by itself and asks for permissions. */
abstract class VeskoShellSDK extends AndroidShellSDK {
  /**
   * Deliberately empty, so that the inherited init doesn't run.
   */
  override init(): void {}

  override afterAgreement(): boolean {
    // "()Z" is a JNI signature: no arguments and a boolean result. That result isn't used.
    this.shell.call('initPermission', '()Z');
    return true;
  }
}

export class VeskoAndroidSDK extends VeskoShellSDK {
  override getUserType(): SDK_TYPE {
    return SDK_TYPE.VeskoAndroidSDK;
  }

  protected override toPayment(order: SdkPayParam, player: CmdPlayerVO): object {
    // Adds the goods id to the inherited payment. Being last, it replaces a field of the same
    // name.
    return { ...super.toPayment(order, player), goods_id: order.goodsid };
  }
}

export class VeskoDornSDK extends VeskoShellSDK {
  override getUserType(): SDK_TYPE {
    return SDK_TYPE.VeskoDornSDK;
  }

  /** Rejects the login if the shell has just logged out the account of a minor. */
  protected override async logIn(): Promise<LoginOutcome> {
    const account = await super.logIn();
    // The flag is read only after the shell's login has finished, since it may be set in the
    // meantime.
    if (!this.shell.logoutSmallAgeState) return account;
    // Clears the flag so that the next attempt can succeed. Otherwise every later login would be
    // turned down.
    this.shell.logoutSmallAgeState = false;
    return undefined;
  }
}

export const adapters: Adapters = {
  VeskoAndroidSDK,
  VeskoDornSDK,
  ...editions(VeskoDornSDK, {
    VeskoDorn2SDK: { userType: SDK_TYPE.VeskoDorn2SDK },
    VeskoTessane: { userType: SDK_TYPE.VeskoTessane },
    Vesko: { userType: SDK_TYPE.Vesko },
    VeskoDornTap: { userType: SDK_TYPE.VeskoDornTap },
    VeskoDornBzhan: { userType: SDK_TYPE.VeskoDornBzhan },
    VeskoZhiBo: { userType: SDK_TYPE.VeskoZhiBo },
    GfZhiBo: { userType: SDK_TYPE.GfZhiBo },
  }),
};
