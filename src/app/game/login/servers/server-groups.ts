import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { RequestServerGroupLoginCS, RequestServerGroupLogoutCS } from '#app/generated/requests';
import type { Net } from '#app/net/net';
import { FW } from '#framework/fw';
import type { RequestMsg } from '#framework/proto/request-msg';
import { ScriptObject } from '#framework/script-object';
import { deviceTime } from '#platform/time/time';

/** Milliseconds for which further taps on the same entrance are ignored. */
const tapDelay = 500;

/**
 * Logs the player in and out of server groups, whose servers play together. Each group has a host. If that isn't the
 * player's own server, the group uses a second connection.
 */
export class ServerGroups extends ScriptObject {
  private readonly lastTaps = new Map<ServerGroupType, number>();
  /** The group that each shared connection was last opened for. */
  private readonly served = new Map<Net, ServerGroupType>();
  /** Pending logins. */
  private readonly logins = new Map<ServerGroupType, Promise<boolean>>();

  idOf(key: ServerGroupType): number {
    return DI.Ref.RefMgrserverGroupFunctionRef.getRef('key', key)?.refId ?? 0;
  }

  /** Returns the id of the server that hosts the group, or `undefined` if it is the player's own. */
  hostOf(key: ServerGroupType): number | undefined {
    const host = DI.CacheMgr.getCmdServerGroupVO(this.idOf(key))?.mainServer;
    return host === DI.ModelMgr.ModelServer.serverId ? undefined : host;
  }

  /** Returns the connection for the group. */
  netOf(key: ServerGroupType): Net {
    if (!this.hostOf(key)) return DI.Net;
    return key === ServerGroupType.ladder ? DI.Net_Ladder : DI.Net_Across;
  }

  /** Returns false for the second tap of a double tap. */
  isFirstTap(key: ServerGroupType): boolean {
    const now = deviceTime();
    if (now - (this.lastTaps.get(key) ?? 0) < tapDelay) return false;
    this.lastTaps.set(key, now);
    return true;
  }

  /**
   * Logs the player in, even if he is logged in already. Returns whether that succeeded; otherwise an error was shown.
   */
  enter(key: ServerGroupType): Promise<boolean> {
    const known = this.logins.get(key);
    if (known) return known;
    const login = this.logIn(key).finally(() => this.logins.delete(key));
    this.logins.set(key, login);
    DI.CtrlMgr.CtrlLoading.waitFor(login);
    return login;
  }

  /**
   * Sends a request to the host of a group. Groups share a connection, and a login to one ends that to another, so this
   * logs in again first if necessary.
   */
  async ask<Answer>(key: ServerGroupType, request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    const isIn = await (this.logins.get(key) ?? (this.isIn(key) || this.enter(key)));
    return isIn ? this.netOf(key).send(request) : undefined;
  }

  async leave(key: ServerGroupType): Promise<void> {
    const isElsewhere = !!this.hostOf(key);
    const net = this.netOf(key);
    // Another group has taken over the connection, which ended this login.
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
      // The player has opened another group in the meantime.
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
