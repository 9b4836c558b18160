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
import { type FoundModules, GameMgrImpl, inOrder, type Registered, registeredClasses } from './game-mgr-impl';

/** Type of each controller, added by its own file. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Controllers {}

type Getters = typeof featureGetters;
type FeatureName = Getters[keyof Getters]['controller'];
type CoreName = (typeof coreControllerNames)[number] | Exclude<keyof Controllers, FeatureName>;
type Controller<Name> = Name extends keyof Controllers ? Controllers[Name] : never;

type CoreControllers = { readonly [Name in CoreName]: Controller<Name> };

/** Controllers of feature bundles: `undefined` until the bundle is loaded. */
type FeatureControllers = { readonly [Name in FeatureName]?: Controller<Name> };

type FeatureGetters = {
  readonly [Getter in keyof Getters]: FeatureGetter<Controller<Getters[Getter]['controller']>>;
};

/**
 * Loads a feature and returns its controller, also to the callback. If loading fails, the player is told, the callback
 * isn't called and the promise resolves to `undefined`.
 *
 * Typed with `this`, so that calling it detached from `CtrlMgr` doesn't compile: it would fail.
 */
type FeatureGetter<Ctrl> = (this: object, callback?: (controller: Ctrl) => void) => Promise<Ctrl | undefined>;

/** Milliseconds before each retry of loading a bundle. */
const bundleRetryDelays = [1000, 3000];

/** Controllers that the login needs. The others follow with `addGame`. */
const atLogin = import.meta.glob<object>(['../game/{audio,loading,login,tip}/ctrl-*.ts', '!**/*.test.ts'], {
  eager: true,
});

export interface CtrlMgr extends CoreControllers, FeatureControllers, FeatureGetters {}

/**
 * All controllers of the client. Core controllers are available by class name before the player can enter the game: see
 * `load-game.ts`. A getter loads the others together with the bundle of their feature:
 *
 * ```ts
 * DI.CtrlMgr.CtrlBag.showItemFrom(goods);
 * DI.CtrlMgr.getCtrlSage(sage => sage.SageMain.load());
 * ```
 *
 * Files of the bundle itself use `DI.CtrlMgr.CtrlSage!`, since they only run when it is loaded.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: set by the constructor, by `initCtrl` and below the class
export class CtrlMgr extends GameMgrImpl {
  private static current: CtrlMgr | undefined;

  /** Screens that features add to controllers. */
  private screens: FoundScreens = {};
  /** Controllers that are still entering the running session, by name. */
  private readonly entering = new Map<string, Promise<void>>();
  private loadingCount = 0;

  static get instance(): CtrlMgr {
    CtrlMgr.current ??= new CtrlMgr(Object.values(registeredClasses(atLogin)));
    return CtrlMgr.current;
  }

  constructor(controllers: readonly Registered[]) {
    super();
    for (const controller of controllers) this.initCtrl(controller);
  }

  /** Adds the core controllers that the login didn't need, and the screens that features add to controllers. */
  addGame(files: FoundModules, screens: FoundScreens): void {
    this.screens = screens;
    for (const module of this.modules) if (module instanceof CtrlBehavior) addScreens(module, screens);
    for (const controller of inOrder(coreControllerNames, files)) {
      if (!(controller.__cname in this)) this.initCtrl(controller);
    }
  }

  /**
   * Registers a controller. The `index.ts` of a feature bundle calls it when the bundle is loaded. A new bundle also
   * needs its folder's name in `en-module-name.ts` and a getter in `feature-getters.ts`.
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
   * @param screens - the bundle's own files `screens.ts`: see `src/features/activity/index.ts`
   */
  initCtrl(type: Registered, screens?: FoundScreens): void {
    const { __cname: name, instance } = type;
    if (instance instanceof CtrlBehavior) addScreens(instance, { ...this.screens, ...screens });
    this.entering.set(
      name,
      this.register(type).then(() => void this.entering.delete(name)),
    );
  }

  /** Whether a feature is loading. Its screen opens a moment later. */
  get isLoadingFeature(): boolean {
    return this.loadingCount > 0;
  }

  /** Returns a feature's controller if nothing needs to be loaded for it. */
  findFeature({ controller, packages }: Feature): object | undefined {
    if (packages || this.entering.has(controller)) return undefined;
    return Reflect.get<object, string>(this, controller);
  }

  /** Loads a feature and returns its controller. */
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
    if (hasBundle(name) && !(await retry(() => ModuleMgr.inst.loadModule(name), bundleRetryDelays))) {
      await showFailure('加载失败，请检查网络后重试');
      return undefined;
    }
    await Promise.all(packages.map(needed => FW.UIPackageMgr.loadByPkgNameAsync(needed).catch(reportError)));
    await this.entering.get(controller);
    const found = Reflect.get<object, string>(this, controller);
    if (!found) throw new Error(`Bundle ${name} registers no ${controller}`);
    return found;
  }
}

for (const [getter, feature] of Object.entries(featureGetters)) {
  Reflect.set(CtrlMgr.prototype, getter, async function (this: CtrlMgr, callback?: (found: object) => void) {
    // Don't wait for a loaded feature: its screen must open before those that the caller opens next.
    const found = this.findFeature(feature) ?? (await this.CtrlLoading.waitFor(this.loadFeature(feature)));
    if (found) callback?.(found);
    return found;
  });
}
