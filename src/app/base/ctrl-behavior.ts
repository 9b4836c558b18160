import type { AnyProxy, ProxyClass } from '#framework/ui/ui-base-proxy';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { GameBehavior } from './game-behavior';

/**
 * The base of the controllers. A controller holds the screens of a feature and opens them:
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
 * One that exists whenever somebody plays is a file `ctrl-….ts` in the folder of its feature, reached as
 * `DI.CtrlMgr.CtrlMail`. Its constructor can't use the models, which are made later.
 * The controller of a feature bundle registers itself: see `initCtrl` of `CtrlMgr`.
 *
 * Other features add screens to a controller, and operations that open them, from a file `screens.ts` in their own
 * folder:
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
 * From then on it is `DI.CtrlMgr.CtrlHero.openLayerHeroSkin(hero)` everywhere.
 *
 * These files come with the game, however late the controller does. Those in the folders of a bundle come with the bundle:
 * see `src/features/activity/index.ts`.
 */
export class CtrlBehavior extends GameBehavior {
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

  /** Closes all its screens, whatever goes on there. */
  closeScreens(): void {
    for (const proxy of this.tmUI.values()) if (proxy.isLoad) proxy.unload();
  }

  override async exit(): Promise<void> {
    this.closeScreens();
    await super.exit();
  }
}
