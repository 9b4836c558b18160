import { GameLayer } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/** Base of wheels on which a running light shows the prize of a draw. */
export abstract class LayerWheel<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  override readonly closesForOthers = true;
  override readonly tables = goodsTables();

  /** True from a draw until its prize is shown. Other actions are blocked meanwhile. */
  protected playKey = false;

  /** The screen can't be closed during a draw. */
  override unload(): void {
    if (!this.isBusy()) super.unload();
  }

  /** Returns whether a draw is running, and tells the player if so. */
  protected isBusy(): boolean {
    if (this.playKey) DI.showTipFW('抽奖中');
    return this.playKey;
  }
}
