import { type Adapters, editions } from '../editions';
import { IOSShellSDK } from '../hosts/ios-shell-sdk';
import { maroEditions, pelkEditions } from '../hosts/phone-editions';
import { allowsText, type TextCheckSettings } from '../hosts/text-check';
import { SDK_TYPE } from '../sdk-type';
import type { UserInfo } from '../user-info';

/** Adapter for the publisher's own edition on iOS, and base class for those of its partners' channels. */
export class DornIOS<Settings extends object = object> extends IOSShellSDK<Settings> {
  override getUserType(): SDK_TYPE {
    return SDK_TYPE.Mirra;
  }

  protected override toLogin(login: object): Partial<UserInfo> {
    return { ...super.toLogin(login), loginToken: '' };
  }
}

/** Adapter for editions on iOS whose channels check players' texts. */
export class MirraIOS extends DornIOS<TextCheckSettings> {
  protected override readonly textTip = '内容含有敏感词!';

  protected override allowsText(text: string): Promise<boolean> {
    return allowsText(this.settings.checkForbidUrl, text);
  }
}

export const adapters: Adapters = {
  DornIOS,
  MirraIOS,
  ...editions<object>(DornIOS, {
    WUSTSorelIOSSdk: { userType: SDK_TYPE.WUSTZKSorel },
    GalvinIOS: { userType: SDK_TYPE.GalvinIOS },
    ZKFerroIOS: { userType: SDK_TYPE.ZKFerroAndroid },
    ...maroEditions(code => `MARO${code}IOS`),
  }),
  ...editions(
    MirraIOS,
    pelkEditions(code => `Pelk${code}${code.startsWith('Fazo') ? 'iosSdk' : 'IosSdk'}`),
  ),
};
