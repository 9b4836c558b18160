import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { SDK_TYPE } from '#app/game/sdk/sdk-type';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { LoadingMask } from './loading-mask';
import { LoadingView } from './loading-view';
import { Spinner } from './spinner';

/**
 * Covers the screen while the player has to wait: with a mask that anybody can hold for a while, and with a page that
 * shows how far play has been brought up.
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
  private readonly sign = new Spinner();
  private view: LoadingView | undefined;
  private lastTip: unknown;

  // ---- The mask. It stays for as long as anybody holds it.

  /** @param autoRemove - after so many milliseconds the key is released in any case */
  showLoading(key: string, autoRemove?: number): void {
    this.mask.hold(key, autoRemove);
  }

  removeLoading(key = '', all = false): void {
    if (!all) {
      this.mask.release(key);
      return;
    }
    this.mask.releaseAll();
    // After a reconnection the player still waits for his answers.
    if (!DI.Net.isConnected()) this.sign.clear();
  }

  isLoading(): boolean {
    return this.mask.isHeld;
  }

  /** Lets the client's first loading screen go. Whoever still waits sees the mask in its place. */
  endFirstLoading(): void {
    globalThis.removeFirstLoading?.();
    this.mask.show();
  }

  /** Lets the player see that he waits for an answer, if he does and it takes its time. Nothing is covered. */
  waitFor<Answer>(answer: Promise<Answer>): Promise<Answer> {
    this.sign.waitFor(answer);
    return answer;
  }

  // ---- The page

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

  /** Says how much is done. The bar goes on from there. */
  updateLoadingViewProgress(percent: number): void {
    this.view?.show(percent);
  }

  /** Says how much is done at least. A bar that is further already doesn't go back. */
  reachLoadingViewProgress(percent: number): void {
    this.view?.reach(percent);
  }

  /** Lets the bar move by itself: every `tick` milliseconds by `step` percent, up to `cap`. */
  autoUpdateLoadingView(tick = 10, step = 1, cap = 100): void {
    this.view?.advance({ tick, step, cap, nextTip: () => this.getOtherLoadText() });
  }

  /** A tip that is not the one before. */
  getOtherLoadText(): string {
    const rows = DI.Ref.RefMgrloadingRef.getTlRef('next', 2);
    const others = rows.length > 1 ? rows.filter(row => row !== this.lastTip) : rows;
    const row = others[Math.floor(Math.random() * others.length)];
    this.lastTip = row;
    return row?.tips ?? '';
  }

  /** Keeps a component below the notch of the phone. */
  autoFitLiuHai(component: Component): void {
    FW.adjustViewFullPhone(component);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlLoading: CtrlLoading;
  }
}
