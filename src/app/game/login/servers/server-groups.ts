import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { RequestServerGroupLoginCS, RequestServerGroupLogoutCS } from '#app/generated/requests';
import type { Net } from '#app/net/net';
import { FW } from '#framework/fw';
import type { RequestMsg } from '#framework/proto/request-msg';
import { ScriptObject } from '#framework/script-object';
import { deviceTime } from '#platform/time/time';

/** Milliseconds within which a second tap on the same entrance does nothing. */
const tapDelay = 500;

/**
 * Lets the player in and out of what groups of servers play together. One server hosts each group: when it is not the
 * player's own, the group is played over a connection beside his.
 */
export class ServerGroups extends ScriptObject {
  private readonly lastTaps = new Map<ServerGroupType, number>();
  /** The group that each shared connection was last opened for. */
  private readonly served = new Map<Net, ServerGroupType>();
  /** Logins that are on their way. */
  private readonly logins = new Map<ServerGroupType, Promise<boolean>>();

  idOf(key: ServerGroupType): number {
    return DI.Ref.RefMgrserverGroupFunctionRef.getRef('key', key)?.refId ?? 0;
  }

  /** The server that hosts the group; nothing when it is the player's own. */
  hostOf(key: ServerGroupType): number | undefined {
    const host = DI.CacheMgr.getCmdServerGroupVO(this.idOf(key))?.mainServer;
    return host === DI.ModelMgr.ModelServer.serverId ? undefined : host;
  }

  /** The connection over which the group is played. */
  netOf(key: ServerGroupType): Net {
    if (!this.hostOf(key)) return DI.Net;
    return key === ServerGroupType.ladder ? DI.Net_Ladder : DI.Net_Across;
  }

  /** Gives whether a tap on an entrance is to lead anywhere. */
  isFirstTap(key: ServerGroupType): boolean {
    const now = deviceTime();
    if (now - (this.lastTaps.get(key) ?? 0) < tapDelay) return false;
    this.lastTaps.set(key, now);
    return true;
  }

  /** Lets the player in, also when he is there already. Gives whether he is; if not, he has read why. */
  enter(key: ServerGroupType): Promise<boolean> {
    const known = this.logins.get(key);
    if (known) return known;
    const login = this.logIn(key).finally(() => this.logins.delete(key));
    this.logins.set(key, login);
    DI.CtrlMgr.CtrlLoading.waitFor(login);
    return login;
  }

  /**
   * Sends a request to the host of a group. Groups share a connection, and each login there ends the one before: where
   * another group has taken the player away, he is let in anew first.
   */
  async ask<Answer>(key: ServerGroupType, request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    const isIn = await (this.logins.get(key) ?? (this.isIn(key) || this.enter(key)));
    return isIn ? this.netOf(key).send(request) : undefined;
  }

  async leave(key: ServerGroupType): Promise<void> {
    const isElsewhere = !!this.hostOf(key);
    const net = this.netOf(key);
    // Another group has taken the connection over, which ended this one.
    if (isElsewhere && this.served.get(net) !== key) return;
    if (!(await net.send(new RequestServerGroupLogoutCS({ type: this.idOf(key) })))) return;
    this.log(isElsewhere ? '退出跨服成功(跨服)' : '退出跨服成功(本服)', key);
    if (!isElsewhere || this.served.get(net) !== key || this.logins.has(key)) return;
    this.served.delete(net);
    void net.closeScoket();
  }

  private isIn(key: ServerGroupType): boolean {
    const net = this.netOf(key);
    return net === DI.Net || (this.served.get(net) === key && !net.isClosed);
  }

  private async logIn(key: ServerGroupType): Promise<boolean> {
    const type = this.idOf(key);
    if (!DI.CacheMgr.getCmdServerGroupVO(type)) return this.fail(key, '跨服服务器未开启');
    const net = this.netOf(key);
    const host = this.hostOf(key);
    if (host) {
      this.served.set(net, key);
      const isConnected = await net.connectServer(host);
      // The player has turned to another group meanwhile.
      if (this.served.get(net) !== key) return false;
      if (!isConnected) return this.fail(key, '连接失败，请稍后重试');
    }
    const playerId = DI.CacheMgr.getCmdPlayer()?.playerId;
    const clientVO = host ? DI.ModelMgr.ModelLogin.describeClient() : undefined;
    if (await net.send(new RequestServerGroupLoginCS({ type, playerId, clientVO }))) return true;
    if (host && this.served.get(net) !== key) return false;
    if (host) void net.closeScoket();
    return this.fail(key, '未能进入跨服，请稍后重试');
  }

  private fail(key: ServerGroupType, tip: string): false {
    this.error('登录跨服失败', key);
    FW.showTip(FW.G_W(tip));
    return false;
  }
}
