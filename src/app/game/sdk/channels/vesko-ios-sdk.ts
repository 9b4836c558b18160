/*
 * Registers one iOS adapter class under three names: the class itself reports its own user type,
 * and `editions` gives the two further names a different one each.
 */
import { type Adapters, editions } from '../editions';
import { IOSShellSDK } from '../hosts/ios-shell-sdk';
import { SDK_TYPE } from '../sdk-type';

/** Adapter for the older publisher's editions on iOS. */
export class VeskoIOSSDK extends IOSShellSDK {
  protected override readonly keepsAccount = false;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.VeskoIOS;
  }
}

export const adapters: Adapters = {
  VeskoIOSSDK,
  ...editions(VeskoIOSSDK, {
    VeskoZhiBoIOS: { userType: SDK_TYPE.VeskoZhiBoIOS },
    IOSVesko: { userType: SDK_TYPE.IOSVesko },
  }),
};
