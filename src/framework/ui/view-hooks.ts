import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { FW } from '../fw';
import { ScriptObject } from '../script-object';
import type { AnyProxy, ParamsOf, UIBaseProxy } from './ui-base-proxy';

/** The names of the reference tables. The application adds them. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface TableNames {}

/**
 * What a screen's view has, and what it overrides. From opening to closing these are called in this order:
 *
 * - `initAsync`, `preloadRefs`: load what `init` needs. All other screens wait behind a mask meanwhile, so never
 *   wait here for another screen to open: it opens only after this one.
 * - `init`: fill `com` and wire its buttons.
 * - `enterAsync`, `enter`: listen, start timers, send requests.
 * - `update`, every frame while the screen can be seen.
 * - `exitAsync`, `exit`, `releaseAsync`, `release`: let go of what was taken.
 *
 * A tab is entered whenever it is shown and left when another one is.
 */
export abstract class ViewHooks<Proxy extends AnyProxy = UIBaseProxy> extends ScriptObject {
  proxy!: Proxy;
  /** What the player sees: the component of the proxy's address. */
  com!: Component;
  /** Holds the component. As large as the display; that of a tab, as the room for tabs. */
  readonly container = new Component();

  /**
   * The reference tables that the screen reads. They are loaded before `init`.
   *
   * ```ts
   * override readonly tables = ['vipLevelRef', 'vipGiftRef'] as const;
   * ```
   */
  readonly tables: readonly (keyof TableNames)[] = [];

  /** Whether it closes when the player turns to another feature, as most full screens do. */
  readonly closesForOthers: boolean = false;

  // ---- From opening to closing

  /** An override awaits `super.initAsync(params)` first. */
  async initAsync(_params: ParamsOf<Proxy>): Promise<void> {
    await this.preloadRefs();
  }

  /** Loads the reference tables that the screen reads. Override it where they depend on what the screen is opened with. */
  async preloadRefs(): Promise<void> {
    // Without them it would open empty and look as if there were nothing to see.
    if (!(await FW.preloadTables(this.tables))) {
      throw new Error(`The tables of ${this.className} do not load.`);
    }
  }

  init(_params: ParamsOf<Proxy>): void {}

  async enterAsync(_params: ParamsOf<Proxy>): Promise<void> {}

  enter(_params: ParamsOf<Proxy>): void {}

  /** @param _elapsed - milliseconds since the frame before */
  update(_elapsed: number): void {}

  async exitAsync(): Promise<void> {}

  exit(): void {}

  async releaseAsync(): Promise<void> {}

  release(): void {}

  // ---- While it is open

  /** The screen was opened once more, with other parameters. */
  onReload(_params: ParamsOf<Proxy>): void {}

  /** The screen above was closed, and this one is the topmost again. */
  becomeTop(): void {}

  onSwitchToTab(_tabName: string): void {}

  onVisibleChanged(): void {}

  /** The display changed its size. The component follows by itself where its design says how. */
  onViewResize(): void {}

  /** What the guide points at for one of its steps. */
  getGuideCom(_step: unknown): UIObject | undefined {
    return undefined;
  }

  // ---- What kind of screen it is: as the proxy says, unless the view knows better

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

  /** False where the component's package is sure to be loaded: the component is then made at once. */
  isAsyncRes(): boolean {
    return true;
  }
}
