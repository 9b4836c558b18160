import { guarded } from '#platform/guarded';
import { findDesign } from '#platform/ui/factory';
import type { Callback } from '../callback';
import { LayerOrder } from './layer-order';
import { TabHost } from './tab-host';
import type { UIBase } from './ui-base';
import { UIMgr } from './ui-mgr';
import { UIProxyMgr } from './ui-proxy-mgr';

/** A proxy of any screen, with any parameters. */
// biome-ignore lint/suspicious/noExplicitAny: the parameters differ from screen to screen
export type AnyProxy = UIBaseProxy<any>;

export type ProxyClass = (new () => AnyProxy) & { readonly __cname: string };

/** The type of the parameters that a screen is opened with. */
export type ParamsOf<Proxy> = Proxy extends { initParams: infer Params } ? Params : never;

/** The arguments of `load`. They are optional if the screen's parameters are. */
export type OpenArguments<Params> = undefined extends Params ? [params?: Params] : [params: Params];

export interface ReleaseCallBack {
  readonly caller: unknown;
  readonly run: () => unknown;
}

/** Key in `tmInvisible` for a screen that a full screen covers. */
const coveredReason = 'full';

/**
 * The permanent part of a screen, through which the client opens, closes and hides it and switches its tabs. There is
 * one proxy per screen; its view exists only while the screen is open. `Params` is what the screen is opened with.
 */
export abstract class UIBaseProxy<Params = void> extends TabHost {
  /** The view while it exists. Check its `isInit` before using its components. */
  ui: InstanceType<ReturnType<this['getUIClass']>> | undefined;
  /** The screen that this panel or tab belongs to. */
  parent: AnyProxy | undefined;
  /** The latest parameters of `load`. */
  initParams!: Params;
  /** True from `load` until `unload`. */
  isLoad = false;
  /** Number of `load` calls. Tells whether a link has led to this screen even if it was already open. */
  loadCount = 0;
  /** Whether the proxy is destroyed with its view. */
  isNeedDestroyed = false;
  releaseCallBack: ReleaseCallBack | undefined;

  private readonly tmInvisible = new Set<string>();
  private readonly panels = new Set<AnyProxy>();
  private closeCallBack: (() => unknown) | undefined;
  private givenOrder: LayerOrder | undefined;
  /** Whether a dialog above other dialogs was open when this one was opened. */
  private isOverDialogs = false;

  // ---- Properties of the screen

  abstract getUIClass(): new () => UIBase<UIBaseProxy<Params>>;

  /** The `ui://` address of the screen's component. */
  abstract getUrl(): string;

  /** Stacking order. Default: windows lie above full screens. */
  getSortOrder(): LayerOrder {
    return this.isWindow ? LayerOrder.EjectLevel : LayerOrder.OneLevel;
  }

  /** Whether everything below is dimmed. */
  getHasBackground(): boolean {
    return this.isWindow;
  }

  /** Whether the screen covers the whole display. Screens below aren't drawn then. */
  getIsFull(): boolean {
    return !!this.designValue('isFull');
  }

  /** Whether it also hides screens whose `isFullEffectShow` is false. */
  whenFullEffectEverything(): boolean {
    return false;
  }

  /** Whether a full screen above hides this one. */
  isFullEffectShow(): boolean {
    return true;
  }

  /** A flag for features to query. The framework doesn't use it. */
  GetIsGameLayer(): boolean {
    return false;
  }

  /** Whether the screen is resident. Resident screens don't count as opened by the player. */
  getIsRedsident(): boolean {
    return false;
  }

  private get isWindow(): boolean {
    return !!this.designValue('isToCenter');
  }

  private designValue(key: string): string | number | undefined {
    return findDesign(this.getUrl())?.userData?.[key];
  }

  // ---- Hooks, called after those of the view

  init(_params: Params): void {}
  enter(_params: Params): void {}
  exit(): void {}
  release(): void {}
  onSwitchToTab(_tabName: string): void {}

  // ---- Opening and closing

  /**
   * Opens the screen, after those requested before. If it is open already, it moves to the top of its order and
   * receives new parameters in `onReload`.
   */
  load(...[params]: OpenArguments<Params>): void {
    this.initParams = params as Params;
    this.givenOrder = undefined;
    this.isOverDialogs = UIMgr.instance
      .getAllRunning()
      .some(other => other !== this && other.isLoad && other.sortOrder === LayerOrder.EjectLevelP);
    this.isLoad = true;
    this.loadCount++;
    UIMgr.instance.load(this);
  }

  /** Opens the screen with another stacking order than its own. */
  loadAndSetLayer(order: LayerOrder, ...params: OpenArguments<Params>): void {
    this.load(...params);
    this.givenOrder = order;
  }

  /**
   * The current stacking order. A panel is never below the screen that opened it, nor a dialog below the dialog that
   * was open before.
   */
  get sortOrder(): LayerOrder {
    const own = this.givenOrder ?? this.getSortOrder();
    const order = own === LayerOrder.EjectLevel && this.isOverDialogs ? LayerOrder.EjectLevelP : own;
    return this.parent?.isLoad ? Math.max(order, this.parent.sortOrder) : order;
  }

  /** Closes the screen and the panels that it has opened. */
  unload(): void {
    for (const panel of this.panels) if (panel.parent === this && panel.isLoad) panel.unload();
    this.panels.clear();
    this.isLoad = false;
    UIMgr.instance.unload(this);
  }

  /** Opens a panel of this screen. It closes with the screen at the latest. */
  addPanel<Type extends ProxyClass>(
    type: Type,
    ...params: OpenArguments<ParamsOf<InstanceType<Type>>>
  ): InstanceType<Type> {
    const panel = UIProxyMgr.instance.proxyOf(type);
    panel.parent = this;
    this.panels.add(panel);
    panel.load(...params);
    return panel;
  }

  /** Sets a callback for every closing of the screen. It stays until it is replaced; `null` removes it. */
  setCloseCallBack<Caller>(callback: Callback<Caller> | null, caller?: Caller): void {
    this.closeCallBack = callback?.bind(caller as Caller);
  }

  /** Sets a callback, with arguments, for every release of the view. `null, null` removes it. */
  setReleaseCallBack<Caller, Values extends unknown[]>(
    caller: Caller,
    callback: Callback<Caller, Values> | null,
    ...params: Values
  ): void {
    this.releaseCallBack = callback ? { caller, run: () => callback.apply(caller, params) } : undefined;
    if (this.isLoad && this.ui) this.ui.releaseCallBack = this.releaseCallBack;
  }

  /** @internal Called by the manager when the screen has closed or failed to open. */
  closed(): void {
    const { closeCallBack } = this;
    if (closeCallBack) guarded(closeCallBack);
  }

  // ---- Hiding

  /** Hides the screen for a reason, or removes that reason. The screen is visible when no reason is left. */
  setVisible(visible: boolean, reason = ''): void {
    if (visible !== this.tmInvisible.has(reason)) return;
    if (visible) this.tmInvisible.delete(reason);
    else this.tmInvisible.add(reason);
    // Screens below may become visible, or be dimmed differently.
    if (UIMgr.instance.getUI(this)) UIMgr.instance.updateOrder();
  }

  get isVisible(): boolean {
    return this.tmInvisible.size === 0;
  }

  /** Whether the screen is visible, except perhaps for a full screen above it. */
  get isVisibleExcludeFull(): boolean {
    return this.tmInvisible.size === Number(this.tmInvisible.has(coveredReason));
  }

  /** @internal Called by the manager when a full screen covers this one, or no longer does. */
  setCovered(covered: boolean): void {
    this.setVisible(!covered, coveredReason);
  }
}
