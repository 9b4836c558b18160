import { EngineMain } from '#engine/engine-main';
import { guarded } from '#platform/guarded';
import { Component } from '#platform/ui/component';
import { hideSamples } from '#platform/ui/samples';
import { Shape } from '#platform/ui/shape';
import type { UIObject } from '#platform/ui/ui-object';
import type { Callback } from '../callback';
import { DelayUtil } from '../delay-util';
import { Disposables, type EventHub } from '../disposables';
import type { EventArguments, NameOf } from '../event-proxy';
import { FW } from '../fw';
import { FWEventType } from '../fw-event-type';
import type { TaskQueue } from '../task-queue';
import type { ToolSet } from '../tool-set';
import { takeTime } from './pending-views';
import { TabViews } from './tab-views';
import type { AnyProxy, ParamsOf, ReleaseCallBack, UIBaseProxy } from './ui-base-proxy';
import { UIMgr } from './ui-mgr';
import { UIPackageMgr } from './ui-package-mgr';
import { ViewHooks } from './view-hooks';

/** A view of any screen. */
export type AnyView = UIBase<AnyProxy>;

/**
 * A screen while it is open: made by the manager when its proxy is loaded, gone when it is unloaded. See
 * {@link ViewHooks} for what a screen overrides.
 *
 * What was added with `listen`, `toolSet` and `onClose` ends by itself, so that most screens need neither `exit`
 * nor `release`. After an `await` look at `isValid`: the screen may have been closed meanwhile.
 */
export abstract class UIBase<Proxy extends AnyProxy = UIBaseProxy> extends ViewHooks<Proxy> {
  /** From `init` until `release`. */
  isInit = false;
  /** From `enter` until `exit`. */
  isEnter = false;
  /** The view of the screen that this tab belongs to. */
  parent: AnyView | undefined;
  releaseCallBack: ReleaseCallBack | undefined;

  private begun = false;
  #isAsking = false;
  private _isVisible = false;
  private params: unknown;
  private readonly tabs = new TabViews(this as unknown as AnyView);
  /** What ends when the view is released, and what ends when it is left. */
  private readonly built = new Disposables();
  private readonly entered = new Disposables();

  constructor() {
    super();
    this.container.name = this.className;
    this.container.visible = false;
  }

  // ---- For the screen's own use

  /** Closes the screen. */
  unload(): void {
    this.proxy.unload();
  }

  /** Whether the player can see it. */
  get isVisible(): boolean {
    return this._isVisible;
  }

  /** The tab page that is shown. */
  get runingTab(): AnyView | undefined {
    return this.tabs.running;
  }

  /** In which screens open, close and change their tabs, one after another. */
  get taskQueue(): TaskQueue {
    return UIMgr.instance.taskQueue;
  }

  /**
   * Timers that end by themselves: those of `enter` when the screen is left, those of `init` when it is released.
   *
   * ```ts
   * this.toolSet.addTimer(1000, this.showCountdown, this);
   * ```
   */
  get toolSet(): ToolSet {
    return this.span.toolSet;
  }

  /**
   * Calls a method for every such event. It ends by itself, as the timers of `toolSet` do.
   *
   * ```ts
   * this.listen(DI.DIEvent, DIEventType.GEM_LIST, this.showGems);
   * this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.refresh);
   * ```
   */
  listen<Payloads, Name extends NameOf<Payloads>>(
    hub: EventHub<Payloads>,
    name: Name,
    callback: Callback<this, EventArguments<Payloads, Name>>,
  ): void {
    if (this.isValid) this.span.listen(hub, name, this, callback);
  }

  /**
   * Calls a method at the beginning of every day, a moment after midnight: the server needs that to begin it, too. It
   * ends by itself, as what `listen` calls does.
   *
   * ```ts
   * this.whenDayBegins(this.refresh);
   * ```
   *
   * @param pause - how many milliseconds that moment has; the server begins some things later than others
   */
  whenDayBegins(callback: Callback<this>, pause = 1000): void {
    this.listen(FW.FWEvent, FWEventType.theNextDay, () => this.toolSet.addDelay(pause, callback, this));
  }

  /** Keeps what takes something back that the screen just did, and calls it when the timers of `toolSet` end. */
  onClose(undo: () => void): void {
    this.span.add(undo);
  }

  /**
   * Does what a key is there for, and nothing else until that is done: who taps twice pays once. Gives the answer;
   * nothing for a second tap, or when the screen was closed meanwhile.
   *
   * ```ts
   * if (await this.askOnce(() => DI.ModelMgr.ModelCatilla.reqCatillaIntensify(id))) this.celebrate();
   * ```
   *
   * What the player may ask for several times in a row, such as one reward after the other down a list, its model
   * sends with `sendOnce` instead: that holds back only the very same request.
   */
  async askOnce<Answer>(request: () => Promise<Answer>): Promise<Answer | undefined> {
    if (this.#isAsking) return undefined;
    this.#isAsking = true;
    try {
      const answer = await request();
      return this.isValid ? answer : undefined;
    } finally {
      this.#isAsking = false;
    }
  }

  private get span(): Disposables {
    return this.isEnter ? this.entered : this.built;
  }

  // ---- Called by the manager, each in its turn

  async initWrap(params: ParamsOf<Proxy>): Promise<void> {
    if (this.begun) return;
    this.begun = true;
    this.params = params;
    await this.createUIComAsync();
    await takeTime();
    if (this.isValid) await this.initAsync(params);
    if (!this.isValid) return;
    this.isInit = true;
    this.init(params);
    this.proxy.init(params);
    FW.FWEvent.setViewResizeEvent(this, this.resizeWrap);
  }

  async enterWrap(params: ParamsOf<Proxy>): Promise<void> {
    if (this.isEnter || !this.isInit) return;
    this.com.alpha = 1;
    this.isEnter = true;
    await this.enterAsync(params);
    if (!this.isEnter) return;
    if (this.closesForOthers) FW.closeForOthers(this);
    this.enter(params);
    this.proxy.enter(params);
    this.updateVisible();
    this.tabs.sync(true);
  }

  /** Once a frame. */
  updateWrap(elapsed: number): void {
    if (!this.isValid) return;
    this.updateVisible();
    if (this._isVisible) this.update(elapsed);
    this.tabs.sync();
    this.tabs.update(elapsed);
  }

  /** Shows the view exactly while it is entered and nothing hides its proxy. */
  updateVisible(): void {
    const visible = this.isEnter && this.proxy.isVisible && (this.parent?.isVisible ?? true);
    if (visible === this._isVisible) return;
    this._isVisible = visible;
    this.container.visible = visible;
    // The other screens are still to be put in their places.
    guarded(() => this.onVisibleChanged());
  }

  reloadWrap(params: ParamsOf<Proxy>): void {
    if (params === this.params) return;
    this.params = params;
    this.onReload(params);
  }

  becomeTopWrap(): void {
    if (this.isInit && this.isEnter) this.becomeTop();
  }

  /** The player tapped on what this dialog dims. */
  onBackgroundClick(): void {}

  playOpenEffect(): void {}

  /** The screen closes when this has ended. */
  async playCloseEffect(): Promise<void> {}

  async exitWrap(): Promise<void> {
    if (!this.isEnter) return;
    this.isEnter = false;
    try {
      await this.tabs.exit();
      await this.exitAsync();
      this.exit();
      this.proxy.exit();
    } finally {
      this.entered.end();
    }
  }

  async releaseWrap(): Promise<void> {
    if (!this.begun || !this.isValid) return;
    const wasInit = this.isInit;
    this.destroyed = true;
    this.isInit = false;
    try {
      this.callBack();
      await this.tabs.release();
      if (wasInit) {
        await this.releaseAsync();
        this.release();
        this.proxy.release();
      }
    } finally {
      this.proxy.removeAllTabs();
      this.built.end();
      DelayUtil.clearDelayCallFunc(this);
      FW.FWEvent.removeViewResizeEvent(this, this.resizeWrap);
      this.recoverUICom();
    }
  }

  override destroy(): void {
    this.container.destroy();
    if (this.proxy.ui === this) this.proxy.ui = undefined;
    if (this.proxy.isNeedDestroyed && this.proxy.isValid) this.proxy.destroy();
    super.destroy();
  }

  private callBack(): void {
    const { releaseCallBack } = this;
    this.releaseCallBack = undefined;
    const caller = releaseCallBack?.caller as { destroyed?: boolean } | null | undefined;
    if (releaseCallBack && !caller?.destroyed) guarded(releaseCallBack.run);
  }

  // ---- The component

  private async createUIComAsync(): Promise<void> {
    hideSamples();
    const url = this.proxy.getUrl();
    const packages = UIPackageMgr.instance;
    const atOnce = this.isAsyncRes() ? undefined : packages.createCom(url);
    const com = atOnce ?? (await packages.createComAsync(url));
    if (!com) throw new Error(`${this.className}: ${url} does not exist`);
    this.com = com;
    if (this.isValid) this.comCreated();
    else this.recoverUICom();
  }

  /** Puts the new component in its place, before the screen itself looks at it. */
  protected comCreated(): void {
    FW.adjustViewFullPhone(this.com);
    if (this.fillsContainer()) {
      this.com.toFullCenterParent(this.container);
      if (this.com.getUserData('isFull') && !this.parent) this.keepBelowNotch();
    } else {
      this.com.toCenterParent(this.container);
      // A window may grow with what it holds.
      this.com.setOn('sizeChanged', this.centreWindow, this);
    }
  }

  /** Begins a page where a phone's camera ends, below a bar of its colour. Some pages see to the camera themselves. */
  private keepBelowNotch(): void {
    const { com, container } = this;
    if (!EngineMain.isNeedLiuHaiAdjust() || com.find('组件_通用_全面屏适配')) return;
    const height = EngineMain.liuhaiHeight;
    com.y += height;
    com.height -= height;
    container.addChild(new Shape('titleBar', undefined, hueOf(com))).setSize(com.width, height);
  }

  /** Whether the component is as large as its container; otherwise it stands in the middle. */
  protected fillsContainer(): boolean {
    return !!this.com.getUserData('isToFull');
  }

  private centreWindow(): void {
    if (this.com.getUserData('isToCenter')) this.com.toCenter();
  }

  private resizeWrap(): void {
    this.centreWindow();
    this.onViewResize();
  }

  private recoverUICom(): void {
    if (this.com) UIPackageMgr.instance.deleteObject(this.com);
  }
}

/** The colour that a page has for itself: that of the first of its parts that has one. */
function hueOf(part: UIObject): number | undefined {
  if (part instanceof Shape) return part.hue;
  if (!(part instanceof Component)) return undefined;
  for (const child of part.present) {
    const hue = hueOf(child);
    if (hue !== undefined) return hue;
  }
  return undefined;
}
