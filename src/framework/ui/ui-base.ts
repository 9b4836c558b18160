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
import { nextFrame } from './pending-views';
import { TabViews } from './tab-views';
import type { AnyProxy, ParamsOf, ReleaseCallBack, UIBaseProxy } from './ui-base-proxy';
import { UIMgr } from './ui-mgr';
import { UIPackageMgr } from './ui-package-mgr';
import { ViewHooks } from './view-hooks';

/** Milliseconds in which a player can't have noticed yet that a button acts on something else. */
const reactionTime = 400;

/** A view of any screen. */
export type AnyView = UIBase<AnyProxy>;

/**
 * A screen while it is open. The manager creates the view when its proxy is loaded and destroys it after `unload`. See
 * {@link ViewHooks} for the methods that a screen overrides.
 *
 * Listeners and timers of `listen`, `toolSet` and `onClose` end automatically, so that most screens need neither `exit`
 * nor `release`. After an `await` check `isValid`: the screen may have been closed meanwhile.
 */
export abstract class UIBase<Proxy extends AnyProxy = UIBaseProxy> extends ViewHooks<Proxy> {
  /** True from `init` until `release`. */
  isInit = false;
  /** True from `enter` until `exit`. */
  isEnter = false;
  /** For a tab: the view of its screen. */
  parent: AnyView | undefined;
  releaseCallBack: ReleaseCallBack | undefined;

  private begun = false;
  #isAsking = false;
  private _isVisible = false;
  private params: unknown;
  private readonly tabs = new TabViews(this as unknown as AnyView);
  /** `built` ends when the view is released, `entered` when it is left. */
  private readonly built = new Disposables();
  private readonly entered = new Disposables();

  constructor() {
    super();
    this.container.name = this.className;
    this.container.visible = false;
  }

  // ---- For subclasses

  unload(): void {
    this.proxy.unload();
  }

  get isVisible(): boolean {
    return this._isVisible;
  }

  /** The visible tab page. */
  get runingTab(): AnyView | undefined {
    return this.tabs.running;
  }

  /** The queue in which screens open, close and switch tabs one after another. */
  get taskQueue(): TaskQueue {
    return UIMgr.instance.taskQueue;
  }

  /**
   * Timers that stop automatically: those started in `enter` when the screen is left, those of `init` when it is
   * released.
   *
   * ```ts
   * this.toolSet.addTimer(1000, this.showCountdown, this);
   * ```
   */
  get toolSet(): ToolSet {
    return this.disposables.toolSet;
  }

  /**
   * Calls a method for every such event. The listener is removed automatically, like the timers of `toolSet`.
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
    if (this.isValid) this.disposables.listen(hub, name, this, callback);
  }

  /**
   * Calls a method at the beginning of every day, with a short delay for the server to begin it, too. Ends
   * automatically, like `listen`.
   *
   * ```ts
   * this.whenDayBegins(this.refresh);
   * ```
   *
   * @param pause - delay in milliseconds. The server begins some things later than others.
   */
  whenDayBegins(callback: Callback<this>, pause = 1000): void {
    this.listen(FW.FWEvent, FWEventType.theNextDay, () => this.toolSet.addDelay(pause, callback, this));
  }

  /** Registers a cleanup that runs together with the end of the `toolSet` timers. */
  onClose(undo: () => void): void {
    this.disposables.add(undo);
  }

  /**
   * Sends a request and ignores further calls until it is answered, so that a double tap doesn't pay twice. Returns the
   * answer, or `undefined` if the call was ignored or the screen was closed meanwhile.
   *
   * ```ts
   * if (await this.askOnce(() => DI.ModelMgr.ModelCatilla.reqCatillaIntensify(id))) this.celebrate();
   * ```
   *
   * For requests that a player may send several of at once, such as claiming one reward after another, use the model's
   * `sendOnce`: it ignores only an identical request.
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

  /**
   * Like {@link askOnce}, for buttons that act on something else after the answer, such as the next piece of gear. Also
   * ignores calls before the player can have noticed the change, so that a double tap doesn't decide on both.
   */
  decideOnce<Answer>(request: () => Promise<Answer>): Promise<Answer | undefined> {
    return this.askOnce(async () => {
      const answer = await request();
      await FW.Task.delay(reactionTime);
      return answer;
    });
  }

  private get disposables(): Disposables {
    return this.isEnter ? this.entered : this.built;
  }

  // ---- Called by the manager, in this order

  async initWrap(params: ParamsOf<Proxy>): Promise<void> {
    if (this.begun) return;
    this.begun = true;
    this.params = params;
    await this.createUIComAsync();
    await nextFrame();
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

  /** Called every frame. */
  updateWrap(elapsed: number): void {
    if (!this.isValid) return;
    this.updateVisible();
    if (this._isVisible) this.update(elapsed);
    this.tabs.sync();
    this.tabs.update(elapsed);
  }

  /** Shows the view while it is entered and its proxy is visible. */
  updateVisible(): void {
    const visible = this.isEnter && this.proxy.isVisible && (this.parent?.isVisible ?? true);
    if (visible === this._isVisible) return;
    this._isVisible = visible;
    this.container.visible = visible;
    // An error here must not stop the manager from arranging the other screens.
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

  /** Called when the player taps beside a dialog. */
  onBackgroundClick(): void {}

  playOpenEffect(): void {}

  /** The screen closes when the promise resolves. */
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

  /** Positions the new component, before the screen's own `init`. */
  protected comCreated(): void {
    FW.adjustViewFullPhone(this.com);
    if (this.fillsContainer()) {
      this.com.toFullCenterParent(this.container);
      if (this.com.getUserData('isFull') && !this.parent) this.keepBelowNotch();
    } else {
      this.com.toCenterParent(this.container);
      // A window may change its size with its content.
      this.com.setOn('sizeChanged', this.centreWindow, this);
    }
  }

  /**
   * Moves a page below the phone's notch and fills the gap with a bar in the page's colour. Pages with a child for the
   * notch do that themselves.
   */
  private keepBelowNotch(): void {
    const { com, container } = this;
    if (!EngineMain.isNeedLiuHaiAdjust() || com.find('组件_通用_全面屏适配')) return;
    const height = EngineMain.liuhaiHeight;
    com.y += height;
    com.height -= height;
    container.addChild(new Shape('titleBar', undefined, hueOf(com))).setSize(com.width, height);
  }

  /** Whether the component fills its container. Otherwise it is centred. */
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

/** Returns the colour of a page: that of its first shape with a colour of its own. */
function hueOf(part: UIObject): number | undefined {
  if (part instanceof Shape) return part.hue;
  if (!(part instanceof Component)) return undefined;
  for (const child of part.present) {
    const hue = hueOf(child);
    if (hue !== undefined) return hue;
  }
  return undefined;
}
