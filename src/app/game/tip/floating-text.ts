import { FW } from '#framework/fw';
import { UIOrder } from '#framework/ui/ui-order';
import { frames } from '#platform/time/time';
import type { Component } from '#platform/ui/component';
import type { Transition } from '#platform/ui/transition';
import { Tween } from '#platform/ui/tween';
import { root } from '#platform/ui/ui-root';

interface FloatingTextOptions {
  /** Minimum milliseconds between two texts. */
  readonly interval: number;
  /** Maximum milliseconds that a text is visible. */
  readonly life: number;
  /**
   * Whether every text waits for all earlier ones. Default: a text only waits `interval` after the previous request, so
   * the delay doesn't grow.
   */
  readonly queues?: boolean;
  /** Whether the component fills the display. */
  readonly isFull?: boolean;
  readonly order?: UIOrder;
}

/** Milliseconds in which older texts move up. */
const liftTime = 80;

/**
 * Toasts of one kind. A new text moves the older ones up, and they disappear faster.
 *
 * ```ts
 * const tips = new FloatingText({ interval: 100, life: 1300 });
 * tips.show('ui://提示/组件_提示_飘字', { text_msg: '使用成功' });
 * ```
 */
export class FloatingText {
  private readonly onScreen = new Set<Component>();
  private turnAt = Number.NEGATIVE_INFINITY;
  private newest: Transition | undefined;
  /** Increased by `clear`, so that texts in the queue are dropped. */
  private round = 0;

  constructor(private readonly options: FloatingTextOptions) {}

  /**
   * @param url - a component with a transition `t0`
   * @param texts - texts by the names of its children; if all are empty, nothing is shown
   * @param offset - distance below the middle of the display
   * @param icon - picture beside the text, if the component has one
   */
  async show(url: string, texts: Readonly<Record<string, string>>, offset = 0, icon = ''): Promise<void> {
    if (!Object.values(texts).some(Boolean)) return;
    const { round } = this;
    const wait = this.takeTurn();
    if (wait > 0) await FW.Task.delay(wait);
    const packages = FW.UIPackageMgr;
    const floating = packages.createCom(url, 'pool') ?? (await packages.createComAsync(url, 'pool'));
    if (!floating) return;
    if (round === this.round) {
      for (const [child, text] of Object.entries(texts)) floating.tm(child).text = text;
      if (icon) floating.tm('icon').icon = icon;
      this.place(floating, offset);
      await this.play(floating.tmt('t0'));
      this.onScreen.delete(floating);
      Tween.kill(floating);
    }
    packages.deleteObject(floating);
  }

  /** Hides all texts and drops those in the queue. */
  clear(): void {
    this.round++;
    this.turnAt = Number.NEGATIVE_INFINITY;
    for (const floating of this.onScreen) floating.visible = false;
  }

  /** Returns the milliseconds that the caller must wait for its turn. */
  private takeTurn(): number {
    const { now } = frames;
    const at = Math.max(now, this.turnAt + this.options.interval);
    this.turnAt = this.options.queues ? at : now;
    return at - now;
  }

  private place(floating: Component, offset: number): void {
    const { isFull, order = UIOrder.Tips } = this.options;
    floating.sortingOrder = order;
    floating.touchable = false;
    if (isFull) {
      floating.toFullCenterParent(root);
      FW.adjustViewFullPhone(floating);
    } else {
      this.lift(floating.height);
      floating.toCenterParent(root);
    }
    floating.y += offset;
    this.onScreen.add(floating);
  }

  private lift(height: number): void {
    for (const earlier of this.onScreen) {
      Tween.kill(earlier, true);
      const onStep = (y: number): void => {
        earlier.y = y;
      };
      Tween.to(earlier.y, earlier.y - height, liftTime / 1000, { target: earlier, onStep });
    }
  }

  private async play(transition: Transition): Promise<void> {
    if (this.newest) this.newest.timeScale = 3;
    this.newest = transition;
    transition.timeScale = 1;
    await new Promise<void>(resolve => {
      const latest = frames.after(this.options.life, resolve);
      const onEnd = (): void => {
        latest.stop();
        resolve();
      };
      transition.play({ onEnd });
    });
    if (this.newest === transition) this.newest = undefined;
  }
}
