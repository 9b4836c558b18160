import { guarded } from '#platform/guarded';
import { root } from '#platform/ui/ui-root';
import type { Callback } from '../callback';
import { type EventArguments, EventProxy } from '../event-proxy';
import { FW } from '../fw';
import { ScriptObject } from '../script-object';
import { TaskQueue } from '../task-queue';
import { UpdateBeat } from '../update-beat';
import { PendingViews } from './pending-views';
import { ScreenLayers } from './screen-layers';
import type { AnyView } from './ui-base';
import type { AnyProxy, ProxyClass } from './ui-base-proxy';
import { UIMgrConfig } from './ui-mgr-config';
import { closeView, createView, openView } from './view-steps';

export enum UIMgrEventType {
  /** A screen has opened. */
  onLoad,
  /** A screen has closed. */
  onUnload,
  /** The stacking order of the open screens was updated. */
  updateOder,
}

interface UIMgrEvents {
  [UIMgrEventType.onLoad]: [proxy: AnyProxy];
  [UIMgrEventType.onUnload]: [proxy: AnyProxy];
  [UIMgrEventType.updateOder]: [];
}

interface ProxyChange {
  readonly state: 'addOrChanged' | 'remove';
  readonly proxy: AnyProxy;
}

/**
 * Opens and closes all screens, one at a time in the order requested, and knows which are open. To open or close a
 * screen, call its proxy.
 *
 * ```ts
 * if (!UIMgr.instance.getRunningByNotRedsident()) showOffer();
 * ```
 */
export class UIMgr extends ScriptObject {
  private static current: UIMgr | undefined;

  readonly eventProxy = new EventProxy<UIMgrEvents>();
  readonly taskQueue = new TaskQueue();

  private readonly layers = new ScreenLayers();
  private readonly pendingViews = new PendingViews();
  private readonly _tlProxyChange: ProxyChange[] = [];
  /** The open views by proxy, in the order opened. */
  private readonly _tmProxy2UI = new Map<AnyProxy, AnyView>();
  /** The open views, the lowest first. */
  private tlUI: readonly AnyView[] = [];
  private isChangedUpdating = false;
  /** The screen that is being built. */
  private opening: AnyProxy | undefined;
  private isUpdateOrder = false;
  private lastLoadInfo = '';

  static get instance(): UIMgr {
    UIMgr.current ??= new UIMgr();
    return UIMgr.current;
  }

  private constructor() {
    super();
    UpdateBeat.addListener(this.update, this);
    FW.FWEvent.setViewResizeEvent(this, this.onViewResize);
  }

  // ---- Requests of the proxies. They are carried out from the next frame on.

  load(proxy: AnyProxy): void {
    this._tlProxyChange.push({ state: 'addOrChanged', proxy });
  }

  unload(proxy: AnyProxy): void {
    this.log('看看哪层东西挡住了', proxy.className);
    this._tlProxyChange.push({ state: 'remove', proxy });
  }

  /** Closes all screens that are open or opening. Resident screens stay unless `alsoResident` is set. */
  unLoadAll(alsoResident = false): void {
    const coming = this._tlProxyChange.map(({ proxy }) => proxy);
    if (this.opening) coming.push(this.opening);
    for (const proxy of [...this.getAllRunning(), ...coming]) {
      if (proxy.isLoad && (alsoResident || !proxy.getIsRedsident())) proxy.unload();
    }
  }

  // ---- Carrying out the requests

  /** Whether a screen is opening or closing, or will be. */
  isWorking(): boolean {
    return this.isChangedUpdating || !!this._tlProxyChange.length || this.pendingViews.areWaiting;
  }

  private update(elapsed: number): void {
    this.updateChanged();
    for (const view of this.tlUI) guarded(() => view.updateWrap(elapsed));
  }

  private updateChanged(): void {
    if (this.isChangedUpdating || !this._tlProxyChange.length) return;
    this.isChangedUpdating = true;
    this.taskQueue
      .queue(this, this.applyChanges)
      .finally(() => {
        this.isChangedUpdating = false;
      })
      .catch(reportError);
  }

  private async applyChanges(): Promise<void> {
    for (let change = this._tlProxyChange.shift(); change; change = this._tlProxyChange.shift()) {
      if (change.state === 'remove' && this.isReplacedSoon(change.proxy)) {
        this._tlProxyChange.unshift(change);
        break;
      }
      if (change.state === 'remove') await this.removeUI(change.proxy);
      else await this.addBehindMask(change.proxy);
    }
    // Queued behind the first tab pages of the new screens.
    if (this.pendingViews.areWaiting) void this.taskQueue.queue(this, this.showPendingViews);
  }

  /**
   * Whether new screens are about to appear above this one. It stays until then, so that the screens below don't show
   * for a moment.
   */
  private isReplacedSoon(proxy: AnyProxy): boolean {
    const view = this._tmProxy2UI.get(proxy);
    return !!view && this.pendingViews.areWaiting && !this.pendingViews.has(view);
  }

  private async showPendingViews(): Promise<void> {
    const views = await this.pendingViews.show();
    this.updateOrder();
    for (const view of views) view.playOpenEffect();
  }

  private async addBehindMask(proxy: AnyProxy): Promise<void> {
    FW.showLoading(proxy.className);
    this.opening = proxy;
    let view: AnyView | undefined;
    try {
      view = await this.addUI(proxy);
    } finally {
      this.opening = undefined;
      this.log('removeLoading:loadUI');
      FW.removeLoading(proxy.className);
    }
    if (view) this.eventProxy.execute(UIMgrEventType.onLoad, proxy);
  }

  private async addUI(proxy: AnyProxy): Promise<AnyView | undefined> {
    const open = this._tmProxy2UI.get(proxy);
    if (open) {
      this.moveToTop(proxy, open);
      guarded(() => open.reloadWrap(proxy.initParams));
      return open;
    }
    const view = createView(proxy, this.layers.gcomponent);
    this.pendingViews.hide(view);
    this.log('addUI', view.className, proxy.getUrl());
    this.lastLoadInfo = `${proxy.className}_${view.className}`;
    if (!(await openView(view))) {
      // Unless it was requested again or closed meanwhile: then the later request decides.
      if (!this._tlProxyChange.some(change => change.proxy === proxy)) proxy.isLoad = false;
      proxy.closed();
      return undefined;
    }
    view.releaseCallBack = proxy.releaseCallBack;
    this.pendingViews.add(view);
    this.moveToTop(proxy, view);
    return view;
  }

  /** Moves a view to the top of its stacking order. */
  private moveToTop(proxy: AnyProxy, view: AnyView): void {
    this._tmProxy2UI.delete(proxy);
    this._tmProxy2UI.set(proxy, view);
    this.updateOrder();
  }

  private async removeUI(proxy: AnyProxy): Promise<void> {
    const view = this._tmProxy2UI.get(proxy);
    if (!view) {
      this.error('当前proxy不在UIMgr内，检查是不是没有通过UIMgr管理', proxy.className);
      return;
    }
    this._tmProxy2UI.delete(proxy);
    this.tlUI = this.tlUI.filter(other => other !== view);
    if (!this._tlProxyChange.length) await view.playCloseEffect();
    await closeView(view);
    this.updateOrder();
    const top = this.tlUI.findLast(({ proxy: { isVisible } }) => isVisible);
    if (top) guarded(() => top.becomeTopWrap());
    proxy.closed();
    this.eventProxy.execute(UIMgrEventType.onUnload, proxy);
  }

  /** Sorts the open views again. Call it after a view has changed its stacking order or visibility. */
  updateOrder(): void {
    if (this.isUpdateOrder) return;
    this.isUpdateOrder = true;
    try {
      this.tlUI = [...this._tmProxy2UI.values()].sort(UIMgrConfig.instance.sortUI);
      this.layers.arrange(this.tlUI.filter(view => !this.pendingViews.has(view)));
    } finally {
      this.isUpdateOrder = false;
    }
    this.eventProxy.execute(UIMgrEventType.updateOder);
  }

  private onViewResize(): void {
    root.fitDisplay();
  }

  // ---- Queries

  getUI(proxy: AnyProxy): AnyView | undefined {
    return this._tmProxy2UI.get(proxy);
  }

  /** Returns the proxy of the open screen with this class name. */
  getProxyByName(className: string): AnyProxy | undefined {
    return this.getAllRunning().find(proxy => proxy.className === className);
  }

  /** Returns the tab with this name of an open screen. Without a tab name: the screen's own proxy. */
  searchUIBaseProxy(className: string, tabName?: string): AnyProxy | undefined {
    const proxy = this.getProxyByName(className);
    return tabName ? proxy?.tmTab.get(tabName) : proxy;
  }

  isUIOpen(type: ProxyClass): boolean {
    return this.getAllRunning().some(proxy => proxy.constructor === type);
  }

  /** Returns the number of open screens. */
  getUILen(): number {
    return this.tlUI.length;
  }

  /** Returns the proxies of the open screens: first the hidden, then the visible ones, the topmost last. */
  getAllRunning(): AnyProxy[] {
    const proxies = this.tlUI.map(view => view.proxy);
    return [
      ...proxies.filter(({ isVisible }) => !isVisible),
      ...proxies.filter(({ isVisible }) => isVisible),
    ];
  }

  /** Returns the proxies of all open screens that aren't resident, the latest last. */
  getAllRunningByNotRedsident(): AnyProxy[] {
    return [...this._tmProxy2UI.keys()].filter(proxy => !proxy.getIsRedsident());
  }

  getRunningByNotRedsident(): AnyProxy | undefined {
    return this.getAllRunningByNotRedsident().at(-1);
  }

  getLastLoadInfo(): string {
    return this.lastLoadInfo;
  }

  // ---- Events

  setEvent<Type extends UIMgrEventType, Caller>(
    type: Type,
    caller: Caller,
    callback: Callback<Caller, EventArguments<UIMgrEvents, Type>>,
  ): void {
    this.removeEvent(type, caller, callback);
    this.eventProxy.addListener(type, caller, callback);
  }

  removeEvent<Type extends UIMgrEventType, Caller>(
    type: Type,
    caller: Caller,
    callback: Callback<Caller, EventArguments<UIMgrEvents, Type>>,
  ): void {
    this.eventProxy.removeListener(type, caller, callback);
  }
}
