import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { RequestServerGroupLoginCS, RequestServerGroupLogoutCS } from '#app/generated/requests';
import type { Net } from '#app/net/net';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { deviceTime } from '#platform/time/time';

/** Milliseconds within which a second tap on the same entrance does nothing. */
const tapPause = 500;

/**
 * Lets the player in and out of what groups of servers play together. One server hosts each group: when it is not the
 * player's own, the group is played over a connection beside his.
 */
export class ServerGroups extends ScriptObject {
  static override __cname = 'ServerGroups';

  private readonly lastEntries = new Map<ServerGroupType, number>();
  /** The group that each shared connection was last opened for. */
  private readonly served = new Map<Net, ServerGroupType>();

  idOf(key: ServerGroupType): number {
    return DI.Ref.RefMgrserverGroupFunctionRef.getRef('key', key)?.refId ?? 0;
  }

  /** The server that hosts the group; nothing when it is the player's own. */
  hostOf(key: ServerGroupType): number | undefined {
    const host = DI.CacheMgr.getCmdServerGroupVO(this.idOf(key))?.mainServer;
    return host === DI.ModelMgr.ModelServer.serverId ? undefined : host;
  }

  /** Gives whether the player is in. */
  async enter(key: ServerGroupType): Promise<boolean> {
    const now = deviceTime();
    if (now - (this.lastEntries.get(key) ?? 0) < tapPause) return false;
    this.lastEntries.set(key, now);
    const host = this.hostOf(key);
    const net = host ? sharedConnection(key) : DI.Net;
    if (host && !(await this.connect(net, host, key))) return false;
    const playerId = DI.CacheMgr.getCmdPlayer()?.playerId;
    if (await net.send(new RequestServerGroupLoginCS({ type: this.idOf(key), playerId }))) return true;
    this.error('登录跨服失败', key);
    if (host) void net.closeScoket();
    return false;
  }

  async leave(key: ServerGroupType): Promise<void> {
    const isElsewhere = !!this.hostOf(key);
    const net = isElsewhere ? sharedConnection(key) : DI.Net;
    // Another group has taken the connection over, which ended this one.
    if (isElsewhere && this.served.get(net) !== key) return;
    if (!(await net.send(new RequestServerGroupLogoutCS({ type: this.idOf(key) })))) return;
    this.log(isElsewhere ? '退出跨服成功(跨服)' : '退出跨服成功(本服)', key);
    if (isElsewhere && this.served.get(net) === key) void net.closeScoket();
  }

  private async connect(net: Net, host: number, key: ServerGroupType): Promise<boolean> {
    this.served.set(net, key);
    const isConnected = await net.connectServer(host);
    if (!isConnected) FW.showTip(FW.G_W('连接失败，请稍后重试'));
    return isConnected;
  }
}

function sharedConnection(key: ServerGroupType): Net {
  return key === ServerGroupType.ladder ? DI.Net_Ladder : DI.Net_Across;
}
