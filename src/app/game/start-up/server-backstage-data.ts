import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { StringUtil } from '#framework/string-util';
import type { LocalVersionData } from './local-version-data';
import { type BackstageAnswer, type ServerGameConfig, toGameConfig } from './server-game-config';
import { type ServerListAnswer, type ServerRecord, toServerRecords } from './server-record';
import { silenceConsole } from './silence-console';

/** Milliseconds before the request for the configuration is retried. */
const retryDelay = 999;

/** Settings that are always required, and those for the game's own accounts or for a channel's. */
const requiredSettings = ['channelCode', 'centerUrl'] as const;
const neededForAccounts = ['loginUrl', 'registerUrl'] as const;
const neededForChannel = ['sdkLoginUrl'] as const;

const empty: BackstageAnswer = { gameConfig: {}, creative: {}, versionConfig: {} };

/**
 * The publisher's configuration: the URLs of all services, and switches for features. Available as
 * `serverBackstageData` of `ModelPublicData`.
 *
 * ```ts
 * const { svipOpen } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
 * ```
 */
export class ServerBackstageData extends ScriptObject {
  /** Contains only defaults until `isLoaded`. */
  serverGameConfig: ServerGameConfig = toGameConfig(empty);
  /** Whether the configuration is loaded. */
  isLoaded = false;
  /** URL of the server list for testers. */
  whiteListUrl: string | null = null;

  private serverList: readonly ServerRecord[] = [];

  /**
   * Requests the configuration until that succeeds.
   *
   * @param onWait - called before each retry
   */
  async requestGameInfo(version: LocalVersionData, onWait?: () => void): Promise<void> {
    while (!(await this.request(version))) {
      onWait?.();
      await FW.Task.delay(retryDelay);
    }
  }

  /** Loads a list of servers. Resolves to `undefined` if that fails; callers then keep the old list. */
  async requestServerData(address: string): Promise<ServerRecord[] | undefined> {
    return this.readServers(await FW.Http.get<ServerListAnswer>(address), address);
  }

  private readServers(answer: ServerListAnswer | undefined, address: string): ServerRecord[] | undefined {
    const list = answer?.serverList ?? answer?.data;
    if (Array.isArray(list)) return toServerRecords(list, this.serverGameConfig.isWss === 1);
    this.error('没有服务器列表', address);
    return undefined;
  }

  get hideExtra(): boolean {
    return this.serverGameConfig.hideExtra;
  }

  get showPrivacy(): string {
    return this.serverGameConfig.showPrivacy;
  }

  /** Format of prices; "{0}" stands for the amount. */
  get coinFix(): string {
    return this.serverGameConfig.coinFix || FW.G_W('{0}元');
  }

  getLoginUrl(): string | null {
    return this.isLoaded ? this.serverGameConfig.loginUrl : null;
  }

  getRegisterUrl(): string | null {
    return this.isLoaded ? this.serverGameConfig.registerUrl : null;
  }

  getServerListData(): readonly ServerRecord[] | null {
    return this.isLoaded ? this.serverList : null;
  }

  getChannelCode(): string | null {
    return this.isLoaded ? this.serverGameConfig.channelCode : null;
  }

  getChannelName(): string {
    return this.serverGameConfig.channelName;
  }

  getBigChannel(): string {
    return this.serverGameConfig.rootChannelName;
  }

  getSmallChannel(): string {
    return this.serverGameConfig.smallChannelSimpleName;
  }

  /** The build's channels, as the servers expect them. */
  get channel(): { bigChannel: string; smallChannel: string; smallChannelPack: string } {
    const { rootChannelName, smallChannelSimpleName, channelCode } = this.serverGameConfig;
    return {
      bigChannel: rootChannelName,
      smallChannel: smallChannelSimpleName,
      smallChannelPack: channelCode,
    };
  }

  getVersionCode(): number {
    return Number.parseInt(this.serverGameConfig.verCode, 10) || 0;
  }

  getVersionName(): string {
    return this.serverGameConfig.verName;
  }

  getNextVersionCode(): number {
    return Number.parseInt(this.serverGameConfig.nextVerCode, 10) || 0;
  }

  getNextVersionName(): string {
    return this.serverGameConfig.nextVerName;
  }

  getCenterUrl(): string {
    return this.serverGameConfig.centerUrl;
  }

  getPayUrl(): string {
    return this.serverGameConfig.payUrl;
  }

  getPayConfigUrl(): string {
    return this.serverGameConfig.iapProduceIdsUrl;
  }

  getSdkLoginUrl(): string {
    return this.serverGameConfig.sdkLoginUrl;
  }

  getNoticeUrl(): string {
    return this.serverGameConfig.noticeUrl;
  }

  /** Returns the names of the server list's groups, sorted. */
  getserverGroups(): { index: number; name: string }[] {
    const groups = this.serverGameConfig.serverGroup.toSorted((a, b) => a.sort - b.sort);
    return groups.map(({ name }, index) => ({ index, name }));
  }

  private async request(version: LocalVersionData): Promise<boolean> {
    // The version file failed to load before: try again.
    if (!version.url) await version.init();
    if (!version.url) return false;
    // Request both in parallel, which is faster on slow connections.
    const [answer, servers] = await Promise.all([
      FW.Http.get<BackstageAnswer>(version.url),
      FW.Http.get<ServerListAnswer>(version.urlServer),
    ]);
    if (!answer?.gameConfig || !answer.creative || !answer.versionConfig) {
      if (answer) this.error(version.url, 'lacks gameConfig, creative or versionConfig');
      return false;
    }
    this.log('后台数据获取成功!!');
    this.take(answer, version);
    this.serverList = this.readServers(servers, version.urlServer) ?? [];
    const { ignoreServerState } = this.serverGameConfig;
    DI.ModelMgr.ModelServer.injectServerListData(this.serverList, true, ignoreServerState);
    return true;
  }

  private take(answer: BackstageAnswer, { url, channel, sdkType }: LocalVersionData): void {
    this.log('设置渠道额外参数', answer.creative.extra);
    const asked = toGameConfig(answer);
    const config = { ...asked, channelCode: asked.channelCode || channel };
    const { channelUrl, channelCode, noticeUrl } = config;
    const hasChannel = sdkType && sdkType !== 'OstraSDK';
    for (const name of [...requiredSettings, ...(hasChannel ? neededForChannel : neededForAccounts)]) {
      if (!config[name]) this.error(url, `lacks ${name}`);
    }
    this.serverGameConfig = {
      ...config,
      noticeUrl: noticeUrl && joinPath(noticeUrl, `${channel}.json`),
      hotUpdateUrl: findUpdates(config, channel),
    };
    this.isLoaded = true;
    this.whiteListUrl = channelUrl ? StringUtil.format(channelUrl, channelCode) : null;
    if (sdkType && !config.showLog) silenceConsole();
  }
}

/** Returns the URL of hot updates. Native builds with an app flag share the files of other builds. */
function findUpdates(config: ServerGameConfig, channel: string): string {
  const { hotUpdateUrl, hotUpdateUrl2, hotUpdateUrl3 } = config;
  if (DI.appCustomInfo.appFlag) return hotUpdateUrl3 || hotUpdateUrl2 || hotUpdateUrl;
  return hotUpdateUrl && joinPath(hotUpdateUrl, `${channel}/remote-assets/`);
}

function joinPath(folder: string, rest: string): string {
  return `${folder.replace(/\/+$/, '')}/${rest}`;
}
