import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { FW } from '../fw';
import { ScriptObject } from '../script-object';
import type { AnyProxy, ParamsOf, UIBaseProxy } from './ui-base-proxy';

/** Names of the reference tables. The application adds them. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface TableNames {}

/**
 * The methods that a screen's view overrides. They are called in this order:
 *
 * - `initAsync`, `preloadRefs`: load what `init` needs. All other screens wait behind a loading mask meanwhile.
 * Deadlock:
 *   never wait here for another screen to open, since it opens only after this one.
 * - `init`: fill `com` and set the click handlers of its buttons.
 * - `enterAsync`, `enter`: add listeners, start timers, send requests.
 * - `update`: called every frame while the screen is visible.
 * - `exitAsync`, `exit`, `releaseAsync`, `release`: release what was taken.
 *
 * A tab is entered whenever it is shown, and left when another tab is shown.
 */
export abstract class ViewHooks<Proxy extends AnyProxy = UIBaseProxy> extends ScriptObject {
  proxy!: Proxy;
  /** The screen's component, created from the proxy's address. */
  com!: Component;
  /** Parent of `com`. As large as the display or, for a tab, as the area for tab pages. */
  readonly container = new Component();

  /**
   * Reference tables that are loaded before `init`.
   *
   * ```ts
   * override readonly tables = ['vipLevelRef', 'vipGiftRef'] as const;
   * ```
   */
  readonly tables: readonly (keyof TableNames)[] = [];

  /** Whether the screen closes when the player opens another feature. Most full screens do. */
  readonly closesForOthers: boolean = false;

  // ---- From opening to closing

  /** An override first calls `await super.initAsync(params)`. */
  async initAsync(_params: ParamsOf<Proxy>): Promise<void> {
    await this.preloadRefs();
  }

  /** Loads the reference tables of the screen. Override it if they depend on the screen's parameters. */
  async preloadRefs(): Promise<void> {
    // Without its tables the screen would open empty, as if there were nothing to see.
    if (!(await FW.preloadTables(this.tables))) {
      throw new Error(`The tables of ${this.className} do not load.`);
    }
  }

  init(_params: ParamsOf<Proxy>): void {}

  async enterAsync(_params: ParamsOf<Proxy>): Promise<void> {}

  enter(_params: ParamsOf<Proxy>): void {}

  /** @param _elapsed - milliseconds since the last frame */
  update(_elapsed: number): void {}

  async exitAsync(): Promise<void> {}

  exit(): void {}

  async releaseAsync(): Promise<void> {}

  release(): void {}

  // ---- While the screen is open

  /** Called when the open screen is opened again with other parameters. */
  onReload(_params: ParamsOf<Proxy>): void {}

  /** Called when the screen above was closed and this one is the topmost again. */
  becomeTop(): void {}

  onSwitchToTab(_tabName: string): void {}

  onVisibleChanged(): void {}

  /** Called when the display was resized. The component itself is resized automatically if its design says how. */
  onViewResize(): void {}

  /** Returns the object that the tutorial points at in this step. */
  getGuideCom(_step: unknown): UIObject | undefined {
    return undefined;
  }

  // ---- Kind of screen. Default: as the proxy says.

  getHasBackground(): boolean {
    return this.proxy.getHasBackground();
  }

  getIsFull(): boolean {
    return this.proxy.getIsFull();
  }

  whenFullEffectEverything(): boolean {
    return this.proxy.whenFullEffectEverything();
  }

  isFullEffectShow(): boolean {
    return this.proxy.isFullEffectShow();
  }

  /** Whether the component's package may have to be loaded. If false, the component is created synchronously. */
  isAsyncRes(): boolean {
    return true;
  }
}
