import { EngineMain } from '#engine/engine-main';
import { NetworkType, networkType } from '#platform/host/device';

const networkNames: Readonly<Record<NetworkType, string>> = {
  [NetworkType.none]: '网络不通',
  [NetworkType.local]: '无线或有线',
  [NetworkType.mobile]: '移动网络',
};

/** Returns the server's name for the current kind of network. */
export function networkName(): string {
  return networkNames[networkType()];
}

/** Returns the server's name for the platform. */
export function platformName(): string {
  if (EngineMain.isAndroid) return 'android';
  return EngineMain.isIOS ? 'ios' : 'web';
}
