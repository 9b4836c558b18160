import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { AnyProxy, OpenArguments } from '#framework/ui/ui-base-proxy';

/** Proxy of a popup with a queue: calls of `load` while it is open are shown after the current content is closed. */
export abstract class QueuedLayerProxy<Params> extends GameLayerProxy<Params> {
  protected waiting: OpenArguments<Params>[] = [];

  override load(...params: OpenArguments<Params>): void {
    if (this.isLoad) this.waiting.push(params);
    else super.load(...params);
  }

  /** Closes the popup and clears the queue. */
  override unload(): void {
    this.waiting = [];
    super.unload();
  }

  /** Closes the current content and shows the next. */
  next(): void {
    super.unload();
  }

  override closed(): void {
    super.closed();
    for (const params of this.waiting.splice(0)) this.load(...params);
  }
}

/** View of such a popup. Its `unload` only closes the current content. */
export abstract class QueuedLayer<Proxy extends AnyProxy & { next(): void }> extends GameLayer<Proxy> {
  override unload(): void {
    this.proxy.next();
  }
}
