import { Net } from './net';

/** Connections to game servers, by name. They last as long as the client, across all logins. */
export class NetMgr {
  static readonly instance = new NetMgr();

  private readonly connections = new Map<string, Net>();
  private roleLogin = false;

  get(name = 'main'): Net {
    let net = this.connections.get(name);
    if (!net) {
      net = new Net(name, this);
      this.connections.set(name, net);
    }
    return net;
  }

  /** Whether the player is logged in on his own server. Otherwise no connection sends requests. */
  get isRoleLogin(): boolean {
    return this.roleLogin;
  }

  set isRoleLogin(isIn: boolean) {
    this.roleLogin = isIn;
    if (isIn) for (const net of this.connections.values()) net.sender.sendNext();
  }

  /** Closes all connections and drops their unsent requests, so that none is sent after the next login. */
  async onClose(): Promise<void> {
    await Promise.all([...this.connections.values()].map(net => net.closeScoket()));
  }
}
