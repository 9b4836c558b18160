import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { SDK_TYPE } from '#app/game/sdk/sdk-type';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { LoadingMask } from './loading-mask';
import { LoadingView } from './loading-view';
import { Spinner } from './spinner';

/**
 * Loading indicators: a mask that blocks input while at least one key holds it, a spinner, and a loading page with a
 * progress bar.
 *
 * ```ts
 * CtrlLoading.showLoading('openChest');
 * await askServer();
 * CtrlLoading.removeLoading('openChest');
 * ```
 */
export class CtrlLoading extends CtrlBehavior {
  declare static readonly instance: CtrlLoading;

  private readonly mask = new LoadingMask();
  private readonly spinner = new Spinner();
  private view: LoadingView | undefined;
  private lastTip: unknown;

  // ---- Mask

  /** @param autoRemove - milliseconds after which the key is released in any case */
  showLoading(key: string, autoRemove?: number): void {
    this.mask.hold(key, autoRemove);
  }

  removeLoading(key = '', all = false): void {
    if (!all) {
      this.mask.release(key);
      return;
    }
    this.mask.releaseAll();
    // After a reconnection the requests are still pending, so the spinner stays.
    if (!DI.Net.isConnected()) this.spinner.clear();
  }

  isLoading(): boolean {
    return this.mask.isHeld;
  }

  /** Removes the client's first loading screen, and shows the mask if a key still holds it. */
  endFirstLoading(): void {
    globalThis.removeFirstLoading?.();
    this.mask.show();
  }

  /** Shows a spinner if the player waits for this answer and it is late. The screen stays usable. */
  waitFor<Answer>(answer: Promise<Answer>): Promise<Answer> {
    this.spinner.waitFor(answer);
    return answer;
  }

  /** Whether the player waits for an answer. A screen may open with it. */
  get isPlayerWaiting(): boolean {
    return this.spinner.isWaiting;
  }

  // ---- Loading page

  showLoadingView(): void {
    this.view ??= LoadingView.open();
    if (this.view) this.view.hasGift = DI.SDKMgr.getSDK()?.getUserType() === SDK_TYPE.Weixin;
  }

  closeLoadingView(): void {
    this.view?.destroy();
    this.view = undefined;
  }

  hasLoadingView(): boolean {
    return !!this.view;
  }

  /** Sets the progress. A bar that moves by itself continues from there. */
  updateLoadingViewProgress(percent: number): void {
    this.view?.show(percent);
  }

  /** Raises the progress to at least this percentage. The bar never moves backwards. */
  reachLoadingViewProgress(percent: number): void {
    this.view?.reach(percent);
  }

  /** Moves the bar by `step` percent every `tick` milliseconds, up to `cap` percent. */
  autoUpdateLoadingView(tick = 10, step = 1, cap = 100): void {
    this.view?.advance({ tick, step, cap, nextTip: () => this.getOtherLoadText() });
  }

  /** Returns a random tip other than the last one. */
  getOtherLoadText(): string {
    const rows = DI.Ref.RefMgrloadingRef.getTlRef('next', 2);
    const others = rows.length > 1 ? rows.filter(row => row !== this.lastTip) : rows;
    const row = others[Math.floor(Math.random() * others.length)];
    this.lastTip = row;
    return row?.tips ?? '';
  }

  autoFitLiuHai(component: Component): void {
    FW.adjustViewFullPhone(component);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlLoading: CtrlLoading;
  }
}
