import { AppLayer, AppLayerProxy } from '#framework/ui/app-layer';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/** Proxy of a bar around the home view. */
export abstract class GameLayerUIProxy<Params = void> extends AppLayerProxy<Params> {
  override getSortOrder(): LayerOrder {
    return LayerOrder.ResourceUI;
  }

  override getIsRedsident(): boolean {
    return true;
  }
}

/** View of a bar: as large as the display. Its empty areas let touches through. */
export abstract class GameLayerUI<Proxy extends AnyProxy = GameLayerUIProxy> extends AppLayer<Proxy> {
  protected override fillsContainer(): boolean {
    return true;
  }
}
