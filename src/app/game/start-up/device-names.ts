import { EngineMain } from '#engine/engine-main';
import { NetworkType, networkType } from '#platform/host/device';

const networkNames: Readonly<Record<NetworkType, string>> = {
  [NetworkType.none]: '网络不通',
  [NetworkType.local]: '无线或有线',
  [NetworkType.mobile]: '移动网络',
};

/** How the servers name the network that the device is on. */
export function networkName(): string {
  return networkNames[networkType()];
}

/** How the servers name what the client runs on. */
export function platformName(): string {
  if (EngineMain.isAndroid) return 'android';
  return EngineMain.isIOS ? 'ios' : 'web';
}
