import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { AnyProxy, OpenArguments } from '#framework/ui/ui-base-proxy';

/**
 * The proxy of a window that shows one thing after another: what it is asked for while it is open follows when the
 * player is done with what he sees.
 */
export abstract class QueuedLayerProxy<Params> extends GameLayerProxy<Params> {
  protected waiting: OpenArguments<Params>[] = [];

  override load(...params: OpenArguments<Params>): void {
    if (this.isLoad) this.waiting.push(params);
    else super.load(...params);
  }

  /** Closes the window for good, as it happens when play ends. */
  override unload(): void {
    this.waiting = [];
    super.unload();
  }

  /** Closes what is shown now. */
  next(): void {
    super.unload();
  }

  override closed(): void {
    super.closed();
    for (const params of this.waiting.splice(0)) this.load(...params);
  }
}

/** The view of such a window. It closes only for the player's sake. */
export abstract class QueuedLayer<Proxy extends AnyProxy & { next(): void }> extends GameLayer<Proxy> {
  override unload(): void {
    this.proxy.next();
  }
}
