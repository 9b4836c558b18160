import { LayerOrder } from './layer-order';
import { UIBase } from './ui-base';
import { type AnyProxy, UIBaseProxy } from './ui-base-proxy';

/** Base class for the proxy of a scene, which lies below all other screens: the login, the city. */
export abstract class AppSceneProxy<Params = void> extends UIBaseProxy<Params> {
  override getSortOrder(): LayerOrder {
    return LayerOrder.Main;
  }

  override getIsFull(): boolean {
    return true;
  }
}

export abstract class AppScene<Proxy extends AnyProxy = AppSceneProxy> extends UIBase<Proxy> {
  protected override fillsContainer(): boolean {
    return true;
  }
}
