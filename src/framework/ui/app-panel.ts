import { AppLayer, AppLayerProxy } from './app-layer';
import type { AnyProxy } from './ui-base-proxy';

/** Base class for the proxy of a panel: a screen that another one opens with `addPanel` and that closes with it. */
export abstract class AppPanelProxy<Params = void> extends AppLayerProxy<Params> {
  /** The panel's view while it is open. */
  getUi(): this['ui'] {
    return this.ui;
  }
}

export abstract class AppPanel<Proxy extends AnyProxy = AppPanelProxy> extends AppLayer<Proxy> {}
