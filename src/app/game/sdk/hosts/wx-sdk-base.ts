import { settings } from '#app/utils/settings';
import { Log } from '#framework/log';
import type { Int64 } from '#framework/proto/int64';
import { retry } from '#main/retry';
import { timers } from '#platform/time/time';
import { SDK_TYPE } from '../sdk-type';
import { askHost, type HostAnswer, type MiniGameApi, miniGameApi } from './mini-game-api';
import { MiniGameSDK } from './mini-game-sdk';
import { findUpdateManager, offerEnd, offerUpdate } from './mini-game-update';

/** Milliseconds between two questions to a host that does not answer. */
const pauses = [666, 666];

/** Milliseconds that the start waits for the host to look for a newer client. */
const updateTimeout = 10_000;

const hostFacts = [
  'networkType',
  'brand',
  'model',
  'system',
  'language',
  'platform',
  'benchmarkLevel',
  'SDKVersion',
];

/** What all mini-games on WeChat and on hosts like it do in the same way. */
export class WxSdkBase<Settings extends object = object> extends MiniGameSDK<Settings> {
  /** What the host says of itself and of how the player came. */
  static wxSystemInfo: Record<string, unknown> = {};

  static getLaunchOptionsSync(): void {
    const options = miniGameApi().getLaunchOptionsSync?.() ?? {};
    Log.instance.log('getLaunchOptionsSync==', options);
    const { scene, shareTicket, query = {}, referrerInfo, path } = options;
    WxSdkBase.wxSystemInfo = {
      scene,
      shareTicket,
      query,
      pt: query.pt || '1000',
      fromAppId: referrerInfo?.appId ?? null,
      extraData: referrerInfo?.extraData ?? null,
      path: String(path ?? null),
      SDKVersion: '',
      benchmarkLevel: -1,
    };
  }

  /** Asks the host for the rest. Gives nothing when it has answered, else what it did not. */
  static async wxInit(): Promise<string | null> {
    WxSdkBase.getLaunchOptionsSync();
    const api = miniGameApi();
    const questions = [readFacts(api, 'getSystemInfo'), readFacts(api, 'getNetworkType')];
    const failures = await Promise.all(questions);
    return failures.join('') || null;
  }

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.Wx;
  }

  override async init(): Promise<void> {
    await super.init();
    await WxSdkBase.wxInit();
  }

  override async wxCheckForUpdate(): Promise<string | null> {
    const manager = findUpdateManager();
    if (!manager) return null;
    this.log('微信小游戏,检查更新');
    return new Promise(resolve => {
      timers.after(updateTimeout, () => resolve(null));
      manager.onCheckForUpdate(({ hasUpdate }) => {
        if (!hasUpdate) resolve(null);
      });
      manager.onUpdateReady(async () => resolve((await offerUpdate(manager)) ? 'fail, need update' : null));
      manager.onUpdateFailed(async () => resolve((await offerEnd()) ? 'fail, onUpdateFailed' : null));
    });
  }

  // ---- Sharing

  getShareTitle(): string {
    return '上线送千抽，好玩到根本停不下来';
  }

  getShareImageUrl(): string {
    return settings.shareImageUrl;
  }

  showShareMenu(): void {
    miniGameApi().showShareMenu?.({ withShareTicket: true, menus: ['shareAppMessage', 'shareTimeline'] });
  }

  /** What others see when the player shares the game by the host's own menu. */
  onShareAppMessage(): boolean {
    const share = this.describeShare();
    miniGameApi().onShareAppMessage?.(() => share);
    return true;
  }

  override shareAppMessage({ sharePlayerId, serverId }: { sharePlayerId: Int64; serverId: number }): boolean {
    const api = miniGameApi();
    if (!api.shareAppMessage) return false;
    const query = `playerId=${sharePlayerId}&serverId=${serverId}`;
    api.shareAppMessage({ ...this.describeShare(), query });
    return true;
  }

  /** Keeps how the player came: whoever invited him is told when he creates his role. */
  protected rememberInviter(): void {
    const api = miniGameApi();
    try {
      api.setStorageSync?.('wx_query', api.getLaunchOptionsSync?.().query ?? {});
    } catch (error) {
      // Hosts do that when their storage is full. The player has logged in all the same.
      this.warn('wx_query', error);
    }
  }

  private describeShare() {
    return { title: this.getShareTitle(), imageUrl: this.getShareImageUrl() };
  }
}

/** Gives an empty text when the host has answered, else what failed. */
async function readFacts(api: MiniGameApi, name: 'getSystemInfo' | 'getNetworkType'): Promise<string> {
  const question = () => askHost<object>(answer => api[name]!(answer as HostAnswer<never>)).catch(() => null);
  const answer = (await retry(question, pauses)) as Record<string, unknown> | undefined;
  if (!answer) return `fail ${name} `;
  const info = WxSdkBase.wxSystemInfo;
  for (const fact of hostFacts) if (answer[fact] !== undefined) info[fact] = answer[fact];
  if (answer.version) info.wxVersion = answer.version;
  info.nSDKVersion = String(info.SDKVersion).replaceAll('.', '');
  return '';
}
