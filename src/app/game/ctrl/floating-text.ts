import { FW } from '#framework/fw';
import { UIOrder } from '#framework/ui/ui-order';
import { frames } from '#platform/time/time';
import type { Transition } from '#platform/ui/transition';
import { root } from '#platform/ui/ui-root';

interface FloatingTextOptions {
  /** The `ui://` address of a component with a child `text_msg` and a transition `t0`. */
  readonly url: string;
  /** The least number of milliseconds between two requests; a sooner one waits. */
  readonly interval: number;
  /** How many milliseconds a text stays at most. */
  readonly life: number;
}

/** One kind of text that floats over everything for a moment. A new one hurries those before it away. */
export class FloatingText {
  private askedAt = Number.NEGATIVE_INFINITY;
  private newest: Transition | undefined;

  constructor(private readonly options: FloatingTextOptions) {}

  /** @param offset - how far below the middle of the display it appears */
  async show(text: string, offset = 0): Promise<void> {
    if (!text) return;
    await this.turn();
    const { url, life } = this.options;
    const floating = await FW.UIPackageMgr.createComAsync(url, 'pool');
    if (!floating) return;
    floating.sortingOrder = UIOrder.Tips;
    floating.touchable = false;
    floating.toCenterParent(root);
    floating.y += offset;
    floating.tm('text_msg').text = text;
    const transition = floating.tmt('t0');
    if (this.newest) this.newest.timeScale = 3;
    this.newest = transition;
    transition.timeScale = 1;
    const ended = new Promise<void>(onEnd => transition.play({ onEnd }));
    await Promise.race([ended, FW.Task.delay(life)]);
    if (this.newest === transition) this.newest = undefined;
    FW.UIPackageMgr.deleteObject(floating);
  }

  private async turn(): Promise<void> {
    const wait = this.askedAt + this.options.interval - frames.now;
    this.askedAt = frames.now;
    if (wait > 0) await FW.Task.delay(wait);
  }
}
