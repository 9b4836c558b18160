import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { UIOrder } from '#framework/ui/ui-order';
import { deviceTime, frames } from '#platform/time/time';
import type { Component } from '#platform/ui/component';
import { root } from '#platform/ui/ui-root';

/** Milliseconds before the spinner appears. */
const showDelay = 500;

/**
 * Spinner for late answers. Unlike the mask, it doesn't block input.
 *
 * It appears only for requests that are sent right after the player has touched the screen or received a late answer.
 * All others count as background requests.
 */
export class Spinner extends ScriptObject {
  /** Pending answers, each with whether it is late. */
  private readonly answers = new Map<Promise<unknown>, boolean>();
  private lastLate = Number.NEGATIVE_INFINITY;
  private sign: Component | undefined;

  get isWaiting(): boolean {
    return this.answers.size > 0;
  }

  waitFor(answer: Promise<unknown>): void {
    if (deviceTime() - Math.max(root.lastTouch, this.lastLate) > showDelay) return;
    this.answers.set(answer, false);
    frames.after(showDelay, () => {
      if (!this.answers.has(answer)) return;
      this.answers.set(answer, true);
      this.update();
    });
    void answer.then(() => {
      if (this.answers.get(answer)) this.lastLate = deviceTime();
      this.answers.delete(answer);
      this.update();
    });
  }

  /** Removes the spinner without waiting for the answers. */
  clear(): void {
    this.answers.clear();
    this.update();
  }

  private update(): void {
    const isShown = [...this.answers.values()].includes(true);
    if (isShown) this.sign ??= this.create();
    if (!this.sign || this.sign.visible === isShown) return;
    this.sign.visible = isShown;
    const turning = this.sign.tm('com_loading_ani').tmt('turn');
    if (isShown) turning.play();
    else turning.stop();
  }

  /** Returns `undefined` while the UI package is loading. */
  private create(): Component | undefined {
    const sign = FW.UIPackageMgr.createCom('ui://提示/组件_通用_加载中', 'pool');
    if (!sign) return undefined;
    sign.sortingOrder = UIOrder.Loading;
    sign.toFullCenterParent(root);
    sign.touchable = false;
    sign.visible = false;
    return sign;
  }
}
