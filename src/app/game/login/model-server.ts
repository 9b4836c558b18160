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

/** Knows the game servers, the one that was chosen, and where the account has roles. */
export class ModelServer extends ModelBehavior {
  declare static readonly instance: ModelServer;

  /** The server that was entered last on this device; nothing at first. */
  defaultServerId: number | undefined;

  /**
   * The account's roles on all servers. Null until the center server has answered: by that the login tells an
   * account without roles from one that it does not know yet.
   */
  tlRoleInfo: readonly CmdUserPlayer[] | null = null;

  /** The products on sale, once a payment has asked for them. */
  payConfig: PayConfig | null = null;

  private lists = new ServerLists([], { groupSize: defaultGroupSize, versionCode: 0, now: 0 });
  private chosenId: number | undefined;
  private allServers: readonly ServerRecord[] | undefined;
  private readonly groups = new ServerGroups();

  // ---- The lists. They begin with the largest `sort`.

  get tlServerList(): readonly ServerRecord[] {
    return this.lists.listed;
  }

  get tlServerListRecommend(): readonly ServerRecord[] {
    return this.lists.recommended;
  }

  /** The servers of each group. Groups are numbered from 1 on. */
  get tlGroupToServerList(): ReadonlyMap<number, readonly ServerRecord[]> {
    return this.lists.groups;
  }

  /** The number of each server's group. */
  get tlServerListToGroup(): ReadonlyMap<number, number> {
    return this.lists.groupOf;
  }

  /**
   * Replaces the lists. An empty one changes nothing.
   *
   * @param chooseDefault - whether to choose a server, too: the one that was entered last, if it is still there. While
   *   there is none, one is chosen in any case.
   * @param forceOpen - whether every server counts as open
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

  /** The chosen server; 1 while there is none. */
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

  /** Also finds servers that are not listed, such as those of other channels. */
  async getAllServerInfoById(id: number): Promise<ServerRecord | undefined> {
    const listed = this.getServerInfoById(id);
    if (listed) return listed;
    await this.requestAllServerList();
    const server = this.allServers?.find(each => each.id === id);
    if (!server) this.error('服务器为空, 请检查..服务器ID:', id);
    return server;
  }

  /** "【桃园结义】" */
  getServerName(id: number, pattern = '【{0}】'): string {
    return StringUtil.format(pattern, this.getServerInfoById(id)?.name ?? FW.G_W('跨服'));
  }

  /** Whether the makers' tools may be used. */
  get isTestServer(): boolean {
    const { serverType = 0 } = this.serverInfo ?? {};
    return DI.ModelMgr.ModelPublicData.versionData.gmOpen || (serverType >= 3 && serverType <= 5);
  }

  /** The server's place in the list of its group, from 0 on; -1 without one. */
  getRecommendIndex(id: number): number {
    return this.groupOf(id).findIndex(server => server.id === id);
  }

  /** The same, counted from the end of the list. */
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

  // ---- Asking for lists

  /** Testers who have made themselves known see another list. */
  getServerListUrl(): string {
    const { ModelPublicData } = DI.ModelMgr;
    const { whiteListUrl } = ModelPublicData.serverBackstageData;
    return (ModelPublicData.isClickTestOK() && whiteListUrl) || ModelPublicData.versionData.urlServer;
  }

  /** Brings the lists up to date and leaves the chosen server as it is. The callback runs only when that succeeds. */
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

  /** Loads the servers of all channels once. Gives whether they are there. */
  async requestAllServerList(): Promise<boolean> {
    const { serverBackstageData } = DI.ModelMgr.ModelPublicData;
    const { allServer } = serverBackstageData.serverGameConfig;
    if (!this.allServers && allServer) {
      this.allServers = await serverBackstageData.requestServerData(allServer);
    }
    return !!this.allServers;
  }

  // ---- The server that was entered last

  /** @param versionType - builds of different types remember different servers */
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

  /** An account that has no role on the chosen server goes on where it played last. */
  updateSelectServerIdByRoleInfo(): void {
    if (this.getRoleInfoByServerId(this.serverId)) return;
    const roles = (this.tlRoleInfo ?? []).filter(({ serverId }) => this.lists.byId.has(serverId));
    const [latest] = roles.sort((a, b) => b.lastLoginTime - a.lastLoginTime);
    if (latest) this.serverId = latest.serverId;
  }

  // ---- Groups of servers that play together

  changeKeyToId(key: ServerGroupType): number {
    return this.groups.idOf(key);
  }

  /** Whether the group is played on another server, and so over another connection. */
  checkIsAcross(key = ServerGroupType.ladder): boolean {
    return !!this.groups.hostOf(key);
  }

  /** The connection over which the group is played: the player's own one where his server hosts it. */
  netOf(key: ServerGroupType): Net {
    return this.groups.netOf(key);
  }

  /** Lets the player into a group. Gives whether he is in; if not, he has read why. */
  enterGroup(key: ServerGroupType): Promise<boolean> {
    return this.groups.enter(key);
  }

  /** Sends a request to the server that hosts a group, and lets the player in before if he isn't there any more. */
  askGroup<Answer>(key: ServerGroupType, request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    return this.groups.ask(key, request);
  }

  /** The same for a tap on an entrance, which calls back when he is in. A second tap does nothing. */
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
