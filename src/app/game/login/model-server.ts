import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import type { PayConfig, PayInfo } from '#app/game/recharge/pay/pay-config';
import type { BackstageAnswer } from '#app/game/start-up/server-game-config';
import type { ServerRecord } from '#app/game/start-up/server-record';
import type { CmdUserPlayer } from '#app/generated/messages';
import type { Net } from '#app/net/net';
import { TimeUtil } from '#app/utils/time-util';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import type { RequestMsg } from '#framework/proto/request-msg';
import { StringUtil } from '#framework/string-util';
import { ServerGroups } from './servers/server-groups';
import { isOffered, ServerLists } from './servers/server-lists';

const defaultGroupSize = 100;

/** Server list, the chosen server, and the account's roles. */
export class ModelServer extends ModelBehavior {
  declare static readonly instance: ModelServer;

  /** Server that was entered last on this device. */
  defaultServerId: number | undefined;

  /**
   * Roles of the account on all servers. Null until the center server has answered; an empty list means that there are
   * none.
   */
  tlRoleInfo: readonly CmdUserPlayer[] | null = null;

  /** Products on sale. Loaded with the first payment. */
  payConfig: PayConfig | null = null;

  private lists = new ServerLists([], { groupSize: defaultGroupSize, versionCode: 0, now: 0 });
  private chosenId: number | undefined;
  private allServers: readonly ServerRecord[] | undefined;
  private readonly groups = new ServerGroups();

  // ---- Lists, sorted by `sort` in descending order

  get tlServerList(): readonly ServerRecord[] {
    return this.lists.listed;
  }

  get tlServerListRecommend(): readonly ServerRecord[] {
    return this.lists.recommended;
  }

  /** Servers by group. Group numbers start at 1. */
  get tlGroupToServerList(): ReadonlyMap<number, readonly ServerRecord[]> {
    return this.lists.groups;
  }

  /** Group number by server id. */
  get tlServerListToGroup(): ReadonlyMap<number, number> {
    return this.lists.groupOf;
  }

  /**
   * Replaces the lists. Ignores an empty list.
   *
   * @param chooseDefault - whether to choose a server again, preferably the one that was entered last. Without a chosen
   *   server, this always happens.
   * @param forceOpen - whether to treat all servers as open
   */
  injectServerListData(list: readonly ServerRecord[] | null, chooseDefault = true, forceOpen = false): void {
    if (!list?.length) {
      this.error(
        list ? 'injectServerListData 服务器列表没有数据' : 'injectServerListData 服务器列表数据为空',
      );
      return;
    }
    const { ModelPublicData } = DI.ModelMgr;
    const { limitNewServer, oneGroupCount } = ModelPublicData.serverBackstageData.serverGameConfig;
    this.lists = new ServerLists(list, {
      isTester: ModelPublicData.checkWhiteUserAndNextUpdate(),
      forceOpen,
      limitNewServer,
      versionCode: ModelPublicData.versionData.versionCode,
      now: TimeUtil.now(),
      groupSize: oneGroupCount || defaultGroupSize,
    });
    if (chooseDefault || !this.chosenId) this.chooseDefault();
  }

  private chooseDefault(): void {
    const { isRandomServer } = DI.ModelMgr.ModelPublicData;
    const saved = this.defaultServerId;
    let chosen = saved;
    if (!this.getServerInfoById(saved)) {
      const random = isRandomServer ? this.getRandomServerByTlServer() : undefined;
      chosen = this.lists.newest?.id ?? random ?? this.getSelectServerIdByTlServer() ?? saved;
      if (saved) this.error('之前的id服务器不存在', saved);
    }
    if (!chosen) this.error('injectServerListData defaultServerId null');
    this.log('defaultServerId', chosen);
    this.serverId = chosen;
  }

  // ---- Single servers

  /** Id of the chosen server. Default: 1. */
  get serverId(): number {
    return this.chosenId || 1;
  }

  set serverId(id: number | undefined) {
    this.chosenId = id;
  }

  get serverInfo(): ServerRecord | undefined {
    return this.getServerInfoById(this.serverId);
  }

  getServerInfoById(id: number | null | undefined): ServerRecord | undefined {
    return id ? this.lists.byId.get(id) : undefined;
  }

  /** Also finds servers that aren't in the list, such as those of other channels. */
  async getAllServerInfoById(id: number): Promise<ServerRecord | undefined> {
    const listed = this.getServerInfoById(id);
    if (listed) return listed;
    await this.requestAllServerList();
    const server = this.allServers?.find(each => each.id === id);
    if (!server) this.error('服务器为空, 请检查..服务器ID:', id);
    return server;
  }

  /** Returns the name of a server: "【桃园结义】". */
  getServerName(id: number, pattern = '【{0}】'): string {
    return StringUtil.format(pattern, this.getServerInfoById(id)?.name ?? FW.G_W('跨服'));
  }

  /** Whether the developers' tools are available. */
  get isTestServer(): boolean {
    const { serverType = 0 } = this.serverInfo ?? {};
    return DI.ModelMgr.ModelPublicData.versionData.gmOpen || (serverType >= 3 && serverType <= 5);
  }

  /** Returns the index of the server within its group, or -1 if it isn't in a group. */
  getRecommendIndex(id: number): number {
    return this.groupOf(id).findIndex(server => server.id === id);
  }

  /** Returns the index counted from the end of the group, or -1 if the server isn't in a group. */
  getRecommendIndexReverse(id: number): number {
    const index = this.getRecommendIndex(id);
    return index < 0 ? -1 : this.groupOf(id).length - 1 - index;
  }

  private groupOf(id: number): readonly ServerRecord[] {
    return this.lists.groups.get(this.lists.groupOf.get(id) ?? 0) ?? [];
  }

  getSelectServerIdByTlServer(): number | undefined {
    return (this.lists.usable.find(isOffered) ?? this.lists.listed.find(isOffered))?.id;
  }

  getRandomServerByTlServer(): number | undefined {
    const offered = this.lists.usable.filter(isOffered);
    return offered[Math.floor(Math.random() * offered.length)]?.id;
  }

  // ---- Loading the lists

  /** Testers who have unlocked it get another server list. */
  getServerListUrl(): string {
    const { ModelPublicData } = DI.ModelMgr;
    const { whiteListUrl } = ModelPublicData.serverBackstageData;
    return (ModelPublicData.isClickTestOK() && whiteListUrl) || ModelPublicData.versionData.urlServer;
  }

  /** Reloads the lists and keeps the chosen server. Calls back only on success. */
  async requestServerListAfterFirstData(callback?: () => void): Promise<boolean> {
    const { versionData, serverBackstageData } = DI.ModelMgr.ModelPublicData;
    const [list, backstage] = await Promise.all([
      serverBackstageData.requestServerData(this.getServerListUrl()),
      FW.Http.get<BackstageAnswer>(versionData.url),
    ]);
    if (!list || !backstage) return false;
    this.injectServerListData(list, false, !!backstage.gameConfig?.ignoreServerState);
    callback?.();
    return true;
  }

  /** Loads the servers of all channels once. Returns whether they are available. */
  async requestAllServerList(): Promise<boolean> {
    const { serverBackstageData } = DI.ModelMgr.ModelPublicData;
    const { allServer } = serverBackstageData.serverGameConfig;
    if (!this.allServers && allServer) {
      this.allServers = await serverBackstageData.requestServerData(allServer);
    }
    return !!this.allServers;
  }

  // ---- The last server

  /** @param versionType - builds of different types store the server separately */
  initDefaultServerId(versionType: string | undefined): void {
    const stored = EngineMain.readLocalStorage(storageKey(versionType));
    this.defaultServerId = Number.parseInt(stored ?? '', 10) || undefined;
  }

  get lasttServerId(): number | undefined {
    return this.defaultServerId;
  }

  saveServerId(): void {
    const { version_type } = DI.ModelMgr.ModelPublicData.versionData;
    this.defaultServerId = this.serverId;
    EngineMain.saveLocalStorage(storageKey(version_type), this.serverId);
  }

  // ---- The account's roles

  getRoleInfoByServerId(id: number): CmdUserPlayer | undefined {
    return this.tlRoleInfo?.find(({ serverId }) => serverId === id);
  }

  /** If the account has no role on the chosen server, chooses the one where it played last. */
  updateSelectServerIdByRoleInfo(): void {
    if (this.getRoleInfoByServerId(this.serverId)) return;
    const roles = (this.tlRoleInfo ?? []).filter(({ serverId }) => this.lists.byId.has(serverId));
    const [latest] = roles.sort((a, b) => b.lastLoginTime - a.lastLoginTime);
    if (latest) this.serverId = latest.serverId;
  }

  // ---- Server groups, whose servers play together

  changeKeyToId(key: ServerGroupType): number {
    return this.groups.idOf(key);
  }

  /** Returns whether the group is hosted by another server, over a connection of its own. */
  checkIsAcross(key = ServerGroupType.ladder): boolean {
    return !!this.groups.hostOf(key);
  }

  /** Returns the connection for the group. This is the player's own one if his server hosts the group. */
  netOf(key: ServerGroupType): Net {
    return this.groups.netOf(key);
  }

  /** Logs the player in to a group. Returns whether that succeeded; otherwise an error was shown. */
  enterGroup(key: ServerGroupType): Promise<boolean> {
    return this.groups.enter(key);
  }

  /** Sends a request to the host of a group. Logs in to the group first if necessary. */
  askGroup<Answer>(key: ServerGroupType, request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    return this.groups.ask(key, request);
  }

  /** Logs in to a group after a tap on its entrance and calls back on success. Ignores double taps. */
  async checkAcross(callback: () => void, key = ServerGroupType.ladder): Promise<void> {
    if (this.groups.isFirstTap(key) && (await this.enterGroup(key))) callback();
  }

  closeAcross(key = ServerGroupType.ladder): Promise<void> {
    return this.groups.leave(key);
  }

  // ---- Payment

  getPayInfoByGoodId(goodsKey: string): PayInfo | undefined {
    return this.payConfig?.[goodsKey];
  }
}

function storageKey(versionType: string | undefined): string {
  return `defaultServerId_${versionType}`;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelServer: ModelServer;
  }
}
