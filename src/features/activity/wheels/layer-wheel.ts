import { GameLayer } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/** A wheel whose light chooses what a draw brings. */
export abstract class LayerWheel<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  override readonly closesForOthers = true;
  override readonly tables = goodsTables();

  /** From a draw until its prize is shown. Nothing else can be done meanwhile. */
  protected playKey = false;

  /** The light has to come to rest first. */
  override unload(): void {
    if (!this.isBusy()) super.unload();
  }

  /** Says so when a draw is under way. */
  protected isBusy(): boolean {
    if (this.playKey) DI.showTipFW('抽奖中');
    return this.playKey;
  }
}
