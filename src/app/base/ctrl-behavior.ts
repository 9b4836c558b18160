import type { AnyProxy, ProxyClass } from '#framework/ui/ui-base-proxy';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { GameBehavior } from './game-behavior';

/**
 * The base of the controllers. A controller holds the screens of a feature and opens them:
 *
 * ```ts
 * export class CtrlMail extends CtrlBehavior {
 *   static override __cname = 'CtrlMail';
 *   declare static readonly instance: CtrlMail;
 *
 *   readonly mailMain = this.createUI(MailMain);
 *
 *   openMail(id: number): void {
 *     this.mailMain.load(id);
 *   }
 * }
 *
 * declare module '#app/controller/ctrl-mgr' {
 *   interface Controllers {
 *     CtrlMail: CtrlMail;
 *   }
 * }
 * ```
 *
 * One that exists from the start is a file `ctrl/ctrl-….ts`, reached as `DI.CtrlMgr.CtrlMail`. Those are made before
 * the connections, the models and the application events: their constructors can't use these. The controller of a
 * feature bundle registers itself: see `initCtrl` of `CtrlMgr`.
 */
export class CtrlBehavior extends GameBehavior {
  static override __cname = 'CtrlBehavior';

  /** The proxies that this controller made, by their class names. */
  readonly tmUI = new Map<string, AnyProxy>();

  /**
   * The screen's proxy. There is one of each class: where another controller made it already, that one is given, and
   * the other controller closes the screen when play ends.
   */
  createUI<Type extends ProxyClass>(type: Type): InstanceType<Type> {
    const existing = UIProxyMgr.instance.getUIProxy(type);
    if (existing) return existing;
    const proxy = UIProxyMgr.instance.addUIProxy(type);
    this.tmUI.set(type.__cname, proxy);
    return proxy;
  }

  /** Closes the controller's screens. */
  override async exit(): Promise<void> {
    for (const proxy of this.tmUI.values()) if (proxy.isLoad) proxy.unload();
    await super.exit();
  }
}
