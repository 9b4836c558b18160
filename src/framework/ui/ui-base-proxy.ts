import { guarded } from '#platform/guarded';
import { findDesign } from '#platform/ui/factory';
import type { Callback } from '../callback';
import { LayerOrder } from './layer-order';
import { TabHost } from './tab-host';
import type { UIBase } from './ui-base';
import { UIMgr } from './ui-mgr';
import { UIProxyMgr } from './ui-proxy-mgr';

/** A proxy of any screen, whatever it is opened with. */
// biome-ignore lint/suspicious/noExplicitAny: the parameters differ from screen to screen
export type AnyProxy = UIBaseProxy<any>;

export type ProxyClass = (new () => AnyProxy) & { readonly __cname: string };

/** What a screen is opened with. */
export type ParamsOf<Proxy> = Proxy extends { initParams: infer Params } ? Params : never;

/** The arguments of `load`: none are asked for where the screen can do without. */
export type OpenArguments<Params> = undefined extends Params ? [params?: Params] : [params: Params];

export interface ReleaseCallBack {
  readonly caller: unknown;
  readonly run: () => unknown;
}

/** Why a screen is hidden while a full screen covers it. */
const coveredReason = 'full';

/**
 * What the rest of the client knows of a screen: it opens and closes it, hides it and switches its tabs. There is
 * one proxy of each screen, which stays; its view exists only while the screen is open. `Params` is what the
 * screen is opened with.
 */
export abstract class UIBaseProxy<Params = void> extends TabHost {
  /** The view while there is one. Look at its `isInit` before touching what it shows. */
  ui: InstanceType<ReturnType<this['getUIClass']>> | undefined;
  /** The screen that this panel or tab belongs to. */
  parent: AnyProxy | undefined;
  /** What it was last opened with. */
  initParams!: Params;
  /** From `load` until `unload`. */
  isLoad = false;
  /** How often it was asked for: tells whether a way has led to the screen on which the player already is. */
  timesAsked = 0;
  /** Ends the proxy together with its view. */
  isNeedDestroyed = false;
  releaseCallBack: ReleaseCallBack | undefined;

  private readonly tmInvisible = new Set<string>();
  private readonly panels = new Set<AnyProxy>();
  private closeCallBack: (() => unknown) | undefined;
  private givenOrder: LayerOrder | undefined;
  /** Whether a dialog over dialogs was open when this was opened. */
  private isOverDialogs = false;

  // ---- What a screen says of itself

  /** The view's class. */
  abstract getUIClass(): new () => UIBase<UIBaseProxy<Params>>;

  /** The `ui://` address of the component that it shows. */
  abstract getUrl(): string;

  /** Where it lies among the others. Windows lie over full screens. */
  getSortOrder(): LayerOrder {
    return this.isWindow ? LayerOrder.EjectLevel : LayerOrder.OneLevel;
  }

  /** Whether everything below it is dimmed. */
  getHasBackground(): boolean {
    return this.isWindow;
  }

  /** Whether it covers the whole display, so that what lies below is not drawn. */
  getIsFull(): boolean {
    return !!this.designValue('isFull');
  }

  /** Whether it hides even the screens that stay visible under a full one. */
  whenFullEffectEverything(): boolean {
    return false;
  }

  /** Whether a full screen above hides it. */
  isFullEffectShow(): boolean {
    return true;
  }

  /** A mark for features to ask for. It changes nothing by itself. */
  GetIsGameLayer(): boolean {
    return false;
  }

  /** A resident screen doesn't count among those that the player has opened. */
  getIsRedsident(): boolean {
    return false;
  }

  private get isWindow(): boolean {
    return !!this.designValue('isToCenter');
  }

  private designValue(key: string): string | number | undefined {
    return findDesign(this.getUrl())?.userData?.[key];
  }

  // ---- Called after the view's own

  init(_params: Params): void {}
  enter(_params: Params): void {}
  exit(): void {}
  release(): void {}
  onSwitchToTab(_tabName: string): void {}

  // ---- Opening and closing

  /**
   * Opens the screen, after those that were asked for before it. One that is open already comes to the top of its
   * order and hears of new parameters in `onReload`.
   */
  load(...[params]: OpenArguments<Params>): void {
    this.initParams = params as Params;
    this.givenOrder = undefined;
    this.isOverDialogs = UIMgr.instance
      .getAllRunning()
      .some(other => other !== this && other.isLoad && other.sortOrder === LayerOrder.EjectLevelP);
    this.isLoad = true;
    this.timesAsked++;
    UIMgr.instance.load(this);
  }

  /** Opens it among the screens of another order than its own. */
  loadAndSetLayer(order: LayerOrder, ...params: OpenArguments<Params>): void {
    this.load(...params);
    this.givenOrder = order;
  }

  /**
   * The order it lies in now. A panel is never below the screen that opened it, nor a dialog below the one over which
   * the player has opened it.
   */
  get sortOrder(): LayerOrder {
    const own = this.givenOrder ?? this.getSortOrder();
    const order = own === LayerOrder.EjectLevel && this.isOverDialogs ? LayerOrder.EjectLevelP : own;
    return this.parent?.isLoad ? Math.max(order, this.parent.sortOrder) : order;
  }

  /** Closes the screen, and the panels that were opened from it. */
  unload(): void {
    for (const panel of this.panels) if (panel.parent === this && panel.isLoad) panel.unload();
    this.panels.clear();
    this.isLoad = false;
    UIMgr.instance.unload(this);
  }

  /** Opens a panel of this screen. It closes by itself or with the screen. */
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

  /** Calls back whenever the screen has closed. Nothing ends that. */
  setCloseCallBack<Caller>(callback: Callback<Caller> | null, caller?: Caller): void {
    this.closeCallBack = callback?.bind(caller as Caller);
  }

  /** Calls back with the parameters whenever the view is released. `null, null` ends that. */
  setReleaseCallBack<Caller, Values extends unknown[]>(
    caller: Caller,
    callback: Callback<Caller, Values> | null,
    ...params: Values
  ): void {
    this.releaseCallBack = callback ? { caller, run: () => callback.apply(caller, params) } : undefined;
    if (this.isLoad && this.ui) this.ui.releaseCallBack = this.releaseCallBack;
  }

  /** @internal Told by the manager when the screen has closed, or failed to open. */
  closed(): void {
    const { closeCallBack } = this;
    if (closeCallBack) guarded(closeCallBack);
  }

  // ---- Hiding

  /** Hides the screen for a reason, or ends that reason. It shows again when no reason is left. */
  setVisible(visible: boolean, reason = ''): void {
    if (visible !== this.tmInvisible.has(reason)) return;
    if (visible) this.tmInvisible.delete(reason);
    else this.tmInvisible.add(reason);
    // What it covered shows, or what it dimmed.
    if (UIMgr.instance.getUI(this)) UIMgr.instance.updateOrder();
  }

  get isVisible(): boolean {
    return this.tmInvisible.size === 0;
  }

  /** Whether nothing hides it, except perhaps a full screen above. */
  get isVisibleExcludeFull(): boolean {
    return this.tmInvisible.size === Number(this.tmInvisible.has(coveredReason));
  }

  /** @internal Whether a full screen covers it, as the manager finds. */
  setCovered(covered: boolean): void {
    this.setVisible(!covered, coveredReason);
  }
}
