import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { loadFacts } from '#app/widgets/goods/goods-facts';
import type { ParamsOf } from '#framework/ui/ui-base-proxy';

/** Base class of popups with details of goods. They close when the player opens another feature. */
export abstract class GoodsPopup<Params> extends GameLayer<GameLayerProxy<Params>> {
  override readonly closesForOthers = true;

  /** Parameters of the goods that are shown now. */
  protected shown!: Params;

  protected abstract refIdOf(params: Params): number;

  /** Fills the popup from `shown`. */
  protected abstract show(): void;

  override async initAsync(params: ParamsOf<GameLayerProxy<Params>>): Promise<void> {
    await super.initAsync(params);
    await loadFacts(this.refIdOf(params));
  }

  override init(params: Params): void {
    this.shown = params;
    this.show();
  }

  /** Called when the player taps on other goods while the popup is open. */
  override async onReload(params: Params): Promise<void> {
    await loadFacts(this.refIdOf(params));
    if (this.isValid && params === this.proxy.initParams) this.init(params);
  }
}
