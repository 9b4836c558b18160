/*
 * Connects the publisher's Android editions to the shared Android shell. The base class does the
 * general work, and this one adds a second token to the account, checks texts at an address from
 * the settings, and forwards tracked events. The partners' editions reuse the class with their own
 * user types.
 */
import { type Adapters, editions } from '../editions';
import { AndroidShellSDK } from '../hosts/android-shell-sdk';
import { maroEditions, pelkEditions } from '../hosts/phone-editions';
import type { ShellLogin } from '../hosts/shell-login';
import { allowsText, type TextCheckSettings } from '../hosts/text-check';
import { SDK_TYPE } from '../sdk-type';
import type { UserInfo } from '../user-info';

/** Event codes for the channel's tracking. */
const eventTypes: Readonly<Record<string, number | undefined>> = { buy_gift: 101 };

/** Adapter for the publisher's own edition on Android, and base class for those of its partners' channels. */
export class MirraAndroid<Settings extends object = object> extends AndroidShellSDK<
  Settings & TextCheckSettings
> {
  protected override readonly textTip = '内容含有敏感词!';

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.MirraAndroid;
  }

  /**
   * Sends only events that have a code and a message: `buy_gift` with a text goes out with type
   * 101, while an unknown name or an empty message is dropped silently.
   */
  override trackEvent(event: string, eventMsg: string): void {
    const eventType = eventTypes[event];
    if (eventType && eventMsg) this.shell.send('trackEvent', { eventType, eventMsg });
  }

  /**
   * Keeps the base class's account and adds `ctoken`, which is `undefined` if the shell sends
   * none.
   */
  protected override toLogin(login: ShellLogin): Partial<UserInfo> {
    return { ...super.toLogin(login), ctoken: login.ctoken };
  }

  protected override allowsText(text: string): Promise<boolean> {
    return allowsText(this.settings.checkForbidUrl, text);
  }
}

/**
 * The two helpers at the end get a function that builds the adapter's name from a code: a code `X`
 * gives `PelkXAndroidSdk` and `MAROXAndroid`. If two entries had the same name, the later one
 * would win.
 */
export const adapters: Adapters = {
  MirraAndroid,
  ...editions<TextCheckSettings>(MirraAndroid, {
    DornAndroidZK: { userType: SDK_TYPE.DornAndroidZK },
    VeskoAndroidZK: { userType: SDK_TYPE.VeskoAndroidZK },
    PELKIskenAndroidSDK: { userType: SDK_TYPE.PELKIskenAndroid },
    WUSTSorelAndroidSdk: { userType: SDK_TYPE.WUSTZKSorel },
    ZKGuanFangAndroidSDK: { userType: SDK_TYPE.ZKGuanFangAndroid },
    ZKMirraAndroid: { userType: SDK_TYPE.ZKMirraAndroid },
    ZKMirraGFAndroidSDK: { userType: SDK_TYPE.ZKMirraGFAndroid },
    ZKMirraZhiBoAndroid: { userType: SDK_TYPE.ZKMirraZhiBoAndroid },
    ZKFerroAndroid: { userType: SDK_TYPE.ZKFerroAndroid },
    ZKTessaneAndroid: { userType: SDK_TYPE.ZKTessaneAndroid },
    ZKZhibosiyuAndroid: { userType: SDK_TYPE.ZKZhibosiyuAndroid },
    ...pelkEditions(code => `Pelk${code}AndroidSdk`),
    ...maroEditions(code => `MARO${code}Android`),
  }),
};
