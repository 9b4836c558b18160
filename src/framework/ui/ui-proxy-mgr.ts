import { ScriptObject } from '../script-object';
import type { AnyProxy, ProxyClass } from './ui-base-proxy';

/** Stores the proxies of the screens. There is one per screen. */
export class UIProxyMgr extends ScriptObject {
  static readonly instance = new UIProxyMgr();

  private readonly proxies = new Map<ProxyClass, AnyProxy>();

  /** Returns the screen's proxy, or `undefined` if it wasn't created yet. */
  getUIProxy<Type extends ProxyClass>(type: Type): InstanceType<Type> | undefined {
    const proxy = this.proxies.get(type);
    return proxy?.isValid ? (proxy as InstanceType<Type>) : undefined;
  }

  /** Returns the proxy with this class name. */
  getByName(className: string): AnyProxy | undefined {
    return [...this.proxies.values()].find(proxy => proxy.isValid && proxy.className === className);
  }

  /** Returns the screen's proxy. Creates it if necessary. */
  proxyOf<Type extends ProxyClass>(type: Type): InstanceType<Type> {
    return this.getUIProxy(type) ?? this.addUIProxy(type);
  }

  /** Creates the screen's proxy. */
  addUIProxy<Type extends ProxyClass>(type: Type): InstanceType<Type> {
    const proxy = new type() as InstanceType<Type>;
    this.proxies.set(type, proxy);
    return proxy;
  }
}
