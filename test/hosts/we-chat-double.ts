/*
 * Supplies the basic WeChat API: system information, storage, subpackages and sharing. Queries
 * succeed at once with fixed values, whatever the channel's mood, and sharing is recorded on the
 * channel. There is no login or payment here; a caller adds those through `others` or by spreading
 * the result, as `meituanDouble` does.
 */
import type { MiniGameApi } from '#app/game/sdk/hosts/mini-game-api';
import type { ChannelDouble } from './channel-double';

/** Test double of WeChat's API for mini-games. */
export function weChatDouble(channel: ChannelDouble, others: Partial<MiniGameApi> = {}): MiniGameApi {
  // Each double has its own storage, so nothing saved in one is visible in the next.
  const storage = new Map<string, unknown>();
  return {
    getSystemInfoSync: () => ({ platform: 'android', brand: 'wechat' }),
    getSystemInfo: ({ success }) => success?.({ platform: 'android', SDKVersion: '3.4.5' }),
    getNetworkType: ({ success }) => success?.({ networkType: 'wifi' }),
    getLaunchOptionsSync: () => ({ query: { playerId: '5', serverId: '3' } }),
    loadSubpackage: ({ success }) => success(),
    getStorageSync: key => storage.get(key),
    setStorageSync: (key, value) => void storage.set(key, value),
    setKeepScreenOn: ({ success }) => success?.({}),
    showShareMenu: () => {},
    // The provider is called as soon as it is registered, so the content is recorded without
    // anyone opening the share menu.
    onShareAppMessage: provide => channel.hear('shareContent', provide()),
    shareAppMessage: share => channel.hear('share', share),
    ...others,
  };
}
