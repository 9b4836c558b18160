import type { AnyProxy, ProxyClass } from '#framework/ui/ui-base-proxy';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { GameBehavior } from './game-behavior';

/**
 * Base class of controllers. A controller holds the screens of a feature and opens them:
 *
 * ```ts
 * export class CtrlMail extends CtrlBehavior {
 *   declare static readonly instance: CtrlMail;
 *
 *   readonly mail = this.createUI(Mail);
 *   readonly mailInfo = this.createUI(MailInfo);
 *
 *   openMailInfo(letter: EmailData): void {
 *     this.mailInfo.load(letter);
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
 * Core controllers always exist. Each is a file `ctrl-….ts` in the folder of its feature, reached as
 * `DI.CtrlMgr.CtrlMail`. Its constructor can't use the models, which are created later. The controller of a feature
 * bundle registers itself: see `initCtrl` of `CtrlMgr`.
 *
 * Other features add screens to a controller, and functions that open them, in a file `screens.ts` of their own folder:
 *
 * ```ts
 * const screens = {
 *   HeroSkin,
 *   openLayerHeroSkin: (hero: CmdMonsterVO) => DI.CtrlMgr.CtrlHero.HeroSkin.load(hero),
 * };
 *
 * export default { CtrlHero: screens };
 *
 * declare module '#app/game/hero/ctrl-hero' {
 *   interface CtrlHero extends Screens<typeof screens> {}
 * }
 * ```
 *
 * Everything can then call `DI.CtrlMgr.CtrlHero.openLayerHeroSkin(hero)`.
 *
 * These files are part of the game's first download, even if the controller's bundle is loaded later. Files in folders
 * below a bundle are downloaded with the bundle: see `src/features/activity/index.ts`.
 */
export class CtrlBehavior extends GameBehavior {
  /** Proxies that this controller created, by class name. */
  readonly tmUI = new Map<string, AnyProxy>();

  /**
   * Creates the screen's proxy. If another controller has created one already, returns that one; the other controller
   * then closes the screen at the end of the session.
   */
  createUI<Type extends ProxyClass>(type: Type): InstanceType<Type> {
    const existing = UIProxyMgr.instance.getUIProxy(type);
    if (existing) return existing;
    const proxy = UIProxyMgr.instance.addUIProxy(type);
    this.tmUI.set(type.__cname, proxy);
    return proxy;
  }

  /** Closes all open screens of this controller. */
  closeScreens(): void {
    for (const proxy of this.tmUI.values()) if (proxy.isLoad) proxy.unload();
  }

  override async exit(): Promise<void> {
    this.closeScreens();
    await super.exit();
  }
}
