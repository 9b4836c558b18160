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
  /** The open screens were put in order. */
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
 * Opens and closes the screens, strictly one at a time in the order asked. Screens are opened through their
 * proxies; the manager answers questions about all of them.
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
  private readonly arrivals = new PendingViews();
  private readonly _tlProxyChange: ProxyChange[] = [];
  /** The open views in the order in which they were opened. */
  private readonly _tmProxy2UI = new Map<AnyProxy, AnyView>();
  /** The open views, the lowest first. */
  private tlUI: readonly AnyView[] = [];
  private isChangedUpdating = false;
  /** The screen that builds itself right now. */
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

  // ---- Requests. A proxy makes them; nothing happens before the next frame.

  load(proxy: AnyProxy): void {
    this._tlProxyChange.push({ state: 'addOrChanged', proxy });
  }

  unload(proxy: AnyProxy): void {
    this.log('看看哪层东西挡住了', proxy.className);
    this._tlProxyChange.push({ state: 'remove', proxy });
  }

  /** Closes every screen that is open or about to open, the resident ones only when asked. */
  unLoadAll(alsoResident = false): void {
    const coming = this._tlProxyChange.map(({ proxy }) => proxy);
    if (this.opening) coming.push(this.opening);
    for (const proxy of [...this.getAllRunning(), ...coming]) {
      if (proxy.isLoad && (alsoResident || !proxy.getIsRedsident())) proxy.unload();
    }
  }

  // ---- Carrying them out

  /** Whether a screen opens or closes, or is about to. */
  isWorking(): boolean {
    return this.isChangedUpdating || !!this._tlProxyChange.length || this.arrivals.areWaiting;
  }

  private update(elapsed: number): void {
    this.updateChanged();
    for (const view of this.tlUI) guarded(() => view.updateWrap(elapsed));
  }

  private updateChanged(): void {
    if (this.isChangedUpdating || !this._tlProxyChange.length) return;
    this.isChangedUpdating = true;
    this.taskQueue
      .queue(this, this.carryOut)
      .finally(() => {
        this.isChangedUpdating = false;
      })
      .catch(reportError);
  }

  private async carryOut(): Promise<void> {
    for (let change = this._tlProxyChange.shift(); change; change = this._tlProxyChange.shift()) {
      if (change.state === 'remove' && this.isCoveredSoon(change.proxy)) {
        this._tlProxyChange.unshift(change);
        break;
      }
      if (change.state === 'remove') await this.removeUI(change.proxy);
      else await this.addBehindMask(change.proxy);
    }
    // Their first tab pages have asked for their turn by now.
    if (this.arrivals.areWaiting) void this.taskQueue.queue(this, this.showArrivals);
  }

  /** Whether others are about to appear in its place: until then it stays, or the player would see what lies below. */
  private isCoveredSoon(proxy: AnyProxy): boolean {
    const view = this._tmProxy2UI.get(proxy);
    return !!view && this.arrivals.areWaiting && !this.arrivals.has(view);
  }

  private async showArrivals(): Promise<void> {
    const views = await this.arrivals.take();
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
      this.keep(proxy, open);
      guarded(() => open.reloadWrap(proxy.initParams));
      return open;
    }
    const view = createView(proxy, this.layers.gcomponent);
    this.arrivals.hide(view);
    this.log('addUI', view.className, proxy.getUrl());
    this.lastLoadInfo = `${proxy.className}_${view.className}`;
    if (!(await openView(view))) {
      // Whoever has asked for it anew, or for its end, has the last word.
      if (!this._tlProxyChange.some(change => change.proxy === proxy)) proxy.isLoad = false;
      proxy.closed();
      return undefined;
    }
    view.releaseCallBack = proxy.releaseCallBack;
    this.arrivals.add(view);
    this.keep(proxy, view);
    return view;
  }

  /** Puts a view above the others of its order. */
  private keep(proxy: AnyProxy, view: AnyView): void {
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

  /** Puts the open views in order anew, after an answer of theirs about how they lie has changed. */
  updateOrder(): void {
    if (this.isUpdateOrder) return;
    this.isUpdateOrder = true;
    try {
      this.tlUI = [...this._tmProxy2UI.values()].sort(UIMgrConfig.instance.sortUI);
      this.layers.arrange(this.tlUI.filter(view => !this.arrivals.has(view)));
    } finally {
      this.isUpdateOrder = false;
    }
    this.eventProxy.execute(UIMgrEventType.updateOder);
  }

  private onViewResize(): void {
    root.fitDisplay();
  }

  // ---- Questions

  getUI(proxy: AnyProxy): AnyView | undefined {
    return this._tmProxy2UI.get(proxy);
  }

  /** The proxy of the open screen whose class has this name. */
  getProxyByName(className: string): AnyProxy | undefined {
    return this.getAllRunning().find(proxy => proxy.className === className);
  }

  /** The tab of that name of the open screen; the screen's own proxy without a name. */
  searchUIBaseProxy(className: string, tabName?: string): AnyProxy | undefined {
    const proxy = this.getProxyByName(className);
    return tabName ? proxy?.tmTab.get(tabName) : proxy;
  }

  isUIOpen(type: ProxyClass): boolean {
    return this.getAllRunning().some(proxy => proxy.constructor === type);
  }

  /** How many screens are open. */
  getUILen(): number {
    return this.tlUI.length;
  }

  /** The proxies of the open screens: the hidden ones, then those that can be seen, the topmost last. */
  getAllRunning(): AnyProxy[] {
    const proxies = this.tlUI.map(view => view.proxy);
    return [
      ...proxies.filter(({ isVisible }) => !isVisible),
      ...proxies.filter(({ isVisible }) => isVisible),
    ];
  }

  /** The screens that the player has opened, the latest last. */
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
