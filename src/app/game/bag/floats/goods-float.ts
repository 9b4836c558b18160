import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { loadFacts } from '#app/widgets/goods/goods-facts';
import type { ParamsOf } from '#framework/ui/ui-base-proxy';

/** A window that tells about some goods. It closes when the player turns to another part of the game. */
export abstract class GoodsFloat<Params> extends GameLayer<GameLayerProxy<Params>> {
  override readonly closesForOthers = true;

  /** What is told about. */
  protected shown!: Params;

  protected abstract refIdOf(params: Params): number;

  /** Fills the window with what is told about now. */
  protected abstract show(): void;

  override async initAsync(params: ParamsOf<GameLayerProxy<Params>>): Promise<void> {
    await super.initAsync(params);
    await loadFacts(this.refIdOf(params));
  }

  override init(params: Params): void {
    this.shown = params;
    this.show();
  }

  /** The player has tapped on other goods meanwhile. */
  override async onReload(params: Params): Promise<void> {
    await loadFacts(this.refIdOf(params));
    if (this.isValid && params === this.proxy.initParams) this.init(params);
  }
}
