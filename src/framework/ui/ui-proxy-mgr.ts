import { ScriptObject } from '../script-object';
import type { AnyProxy, ProxyClass } from './ui-base-proxy';

/** Keeps the one proxy that there is of each screen. */
export class UIProxyMgr extends ScriptObject {
  static readonly instance = new UIProxyMgr();

  private readonly proxies = new Map<ProxyClass, AnyProxy>();

  /** The screen's proxy, or nothing before it was added. */
  getUIProxy<Type extends ProxyClass>(type: Type): InstanceType<Type> | undefined {
    const proxy = this.proxies.get(type);
    return proxy?.isValid ? (proxy as InstanceType<Type>) : undefined;
  }

  /** The same by the name of its class. */
  getByName(className: string): AnyProxy | undefined {
    return [...this.proxies.values()].find(proxy => proxy.isValid && proxy.className === className);
  }

  /** The screen's proxy, made when there is none yet. */
  proxyOf<Type extends ProxyClass>(type: Type): InstanceType<Type> {
    return this.getUIProxy(type) ?? this.addUIProxy(type);
  }

  /** Makes the screen's proxy. */
  addUIProxy<Type extends ProxyClass>(type: Type): InstanceType<Type> {
    const proxy = new type() as InstanceType<Type>;
    this.proxies.set(type, proxy);
    return proxy;
  }
}
