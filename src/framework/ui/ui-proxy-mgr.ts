import { ScriptObject } from '../script-object';
import type { AnyProxy, ProxyClass } from './ui-base-proxy';

/** Keeps the one proxy that there is of each screen. */
export class UIProxyMgr extends ScriptObject {
  static override __cname = 'UIProxyMgr';
  static readonly instance = new UIProxyMgr();

  private readonly proxies = new Map<ProxyClass, AnyProxy>();

  /** The screen's proxy, or nothing before it was added. */
  getUIProxy<Proxy extends AnyProxy>(type: ProxyClass<Proxy>): Proxy | undefined {
    const proxy = this.proxies.get(type);
    return proxy?.isValid ? (proxy as Proxy) : undefined;
  }

  /** Makes the screen's proxy. */
  addUIProxy<Proxy extends AnyProxy>(type: ProxyClass<Proxy>): Proxy {
    const proxy = new type();
    this.proxies.set(type, proxy);
    return proxy;
  }
}
