import { settings } from '#app/utils/settings';
import { Log } from '#framework/log';
import type { Int64 } from '#framework/proto/int64';
import { retry } from '#main/retry';
import { timers } from '#platform/time/time';
import { SDK_TYPE } from '../sdk-type';
import { askHost, type HostAnswer, type MiniGameApi, miniGameApi } from './mini-game-api';
import { MiniGameSDK } from './mini-game-sdk';
import { findUpdateManager, offerEnd, offerUpdate } from './mini-game-update';

/** Milliseconds between attempts to read facts from the host. */
const retryDelays = [666, 666];

/** Maximum milliseconds for which the start waits for the update check. */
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

/** Base class for mini-games on WeChat and similar hosts. */
export class WxSdkBase<Settings extends object = object> extends MiniGameSDK<Settings> {
  /** Facts about the host and the launch. */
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

  /** Reads all facts about the host. Returns null on success, or else the names of the failed calls. */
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

  /** Sets how the game appears when the player shares it through the host's menu. */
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

  /**
   * Stores the launch parameters. They contain the id of the player who sent the invitation, which is needed when the
   * role is created.
   */
  protected rememberInviter(): void {
    const api = miniGameApi();
    try {
      api.setStorageSync?.('wx_query', api.getLaunchOptionsSync?.().query ?? {});
    } catch (error) {
      // This fails if the host's storage is full. The login can continue.
      this.warn('wx_query', error);
    }
  }

  private describeShare() {
    return { title: this.getShareTitle(), imageUrl: this.getShareImageUrl() };
  }
}

/** Reads facts into `wxSystemInfo`. Returns an empty text on success, or else the name of the failed call. */
async function readFacts(api: MiniGameApi, name: 'getSystemInfo' | 'getNetworkType'): Promise<string> {
  const question = () => askHost<object>(answer => api[name]!(answer as HostAnswer<never>)).catch(() => null);
  const answer = (await retry(question, retryDelays)) as Record<string, unknown> | undefined;
  if (!answer) return `fail ${name} `;
  const info = WxSdkBase.wxSystemInfo;
  for (const fact of hostFacts) if (answer[fact] !== undefined) info[fact] = answer[fact];
  if (answer.version) info.wxVersion = answer.version;
  info.nSDKVersion = String(info.SDKVersion).replaceAll('.', '');
  return '';
}
