import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { FW } from '#framework/fw';
import { showFailure } from '#framework/show-failure';
import { ENModuleName } from '#main/en-module-name';
import { ModuleMgr } from '#main/module-mgr';
import { retry } from '#main/retry';
import { hasBundle } from '#platform/host/bundles';
import { addScreens, type FoundScreens } from './added-screens';
import { coreControllerNames } from './core-controller-names';
import { type Feature, featureGetters } from './feature-getters';
import { type FoundModules, GameMgrImpl, inOrder, type Registered, registeredIn } from './game-mgr-impl';

/** The type of each controller that is built. Its file adds it here. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Controllers {}

type Getters = typeof featureGetters;
type FeatureName = Getters[keyof Getters]['controller'];
type CoreName = (typeof coreControllerNames)[number] | Exclude<keyof Controllers, FeatureName>;
type Controller<Name> = Name extends keyof Controllers ? Controllers[Name] : never;

type CoreControllers = { readonly [Name in CoreName]: Controller<Name> };

/** Those of feature bundles: there once their bundle is loaded. */
type FeatureControllers = { readonly [Name in FeatureName]?: Controller<Name> };

type FeatureGetters = {
  readonly [Getter in keyof Getters]: FeatureGetter<Controller<Getters[Getter]['controller']>>;
};

/**
 * Loads a feature and gives its controller, to the callback and to whoever awaits it. When it can't be loaded, the
 * player is told, the callback is not called, and who awaits gets nothing.
 *
 * It doesn't compile apart from `CtrlMgr`, without which it would fail.
 */
type FeatureGetter<Ctrl> = (this: object, callback?: (controller: Ctrl) => void) => Promise<Ctrl | undefined>;

/** Milliseconds between the attempts to load a bundle. */
const bundlePauses = [1000, 3000];

/** Those that the login needs. The others come with the game. */
const atLogin = import.meta.glob<object>(['../game/{audio,loading,login,tip}/ctrl-*.ts', '!**/*.test.ts'], {
  eager: true,
});

export interface CtrlMgr extends CoreControllers, FeatureControllers, FeatureGetters {}

/**
 * All controllers of the client. The core controllers are there before the player can enter, each under the
 * name of its class: see `load-game.ts`. The others come with the bundle of their feature, which a getter loads:
 *
 * ```ts
 * DI.CtrlMgr.CtrlBag.showItemFrom(goods);
 * DI.CtrlMgr.getCtrlSage(sage => sage.SageMain.load());
 * ```
 *
 * Files of the bundle itself, which can't be there without it, reach it as `DI.CtrlMgr.CtrlSage!`.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: set by the constructor, by `initCtrl` and below the class
export class CtrlMgr extends GameMgrImpl {
  private static current: CtrlMgr | undefined;

  /** What features add to controllers. */
  private screens: FoundScreens = {};
  /** The controllers that still go through what the others have gone through in this play. */
  private readonly coming = new Map<string, Promise<void>>();
  private loadingCount = 0;

  static get instance(): CtrlMgr {
    CtrlMgr.current ??= new CtrlMgr(Object.values(registeredIn(atLogin)));
    return CtrlMgr.current;
  }

  constructor(controllers: readonly Registered[]) {
    super();
    for (const controller of controllers) this.initCtrl(controller);
  }

  /** Takes in the core controllers that are not there yet, and what features add to all controllers. */
  addGame(files: FoundModules, screens: FoundScreens): void {
    this.screens = screens;
    for (const module of this.modules) if (module instanceof CtrlBehavior) addScreens(module, screens);
    for (const controller of inOrder(coreControllerNames, files)) {
      if (!(controller.__cname in this)) this.initCtrl(controller);
    }
  }

  /**
   * Takes in a controller. A feature bundle calls it when it is loaded, from the `index.ts` of its folder. What loads a
   * new one needs two names: the folder's in `en-module-name.ts` and a getter in `feature-getters.ts`.
   *
   * ```ts
   * // src/features/dianJin/index.ts
   * export class CtrlDianJin extends CtrlBehavior {
   *   declare static readonly instance: CtrlDianJin;
   * }
   *
   * DI.CtrlMgr.initCtrl(CtrlDianJin);
   *
   * declare module '#app/controller/ctrl-mgr' {
   *   interface Controllers {
   *     CtrlDianJin: CtrlDianJin;
   *   }
   * }
   * ```
   *
   * @param screens - files `screens.ts` that were downloaded with the bundle: see `src/features/activity/index.ts`
   */
  initCtrl(type: Registered, screens?: FoundScreens): void {
    const { __cname: name, instance } = type;
    if (instance instanceof CtrlBehavior) addScreens(instance, { ...this.screens, ...screens });
    this.coming.set(
      name,
      this.register(type).then(() => void this.coming.delete(name)),
    );
  }

  /** Whether a feature is on its way. Its screen opens a moment later. */
  get isLoadingFeature(): boolean {
    return this.loadingCount > 0;
  }

  /** The controller of a feature that needs nothing more to be loaded. */
  findFeature({ controller, packages }: Feature): object | undefined {
    if (packages || this.coming.has(controller)) return undefined;
    return Reflect.get<object, string>(this, controller);
  }

  /** Loads what a feature needs and gives its controller. */
  async loadFeature(feature: Feature): Promise<object | undefined> {
    this.loadingCount++;
    try {
      return await this.loadController(feature);
    } finally {
      this.loadingCount--;
    }
  }

  private async loadController({ bundle, controller, packages = [] }: Feature): Promise<object | undefined> {
    const name = ENModuleName.tm[bundle];
    if (hasBundle(name) && !(await retry(() => ModuleMgr.inst.loadModule(name), bundlePauses))) {
      await showFailure('加载失败，请检查网络后重试');
      return undefined;
    }
    await Promise.all(packages.map(needed => FW.UIPackageMgr.loadByPkgNameAsync(needed).catch(reportError)));
    await this.coming.get(controller);
    const found = Reflect.get<object, string>(this, controller);
    if (!found) throw new Error(`Bundle ${name} registers no ${controller}`);
    return found;
  }
}

for (const [getter, feature] of Object.entries(featureGetters)) {
  Reflect.set(CtrlMgr.prototype, getter, async function (this: CtrlMgr, callback?: (found: object) => void) {
    // Once a feature is there, its screens open before what the caller asks for next.
    const found = this.findFeature(feature) ?? (await this.CtrlLoading.waitFor(this.loadFeature(feature)));
    if (found) callback?.(found);
    return found;
  });
}
