import { AppLayer, AppLayerProxy } from './app-layer';
import type { AnyProxy } from './ui-base-proxy';

/** A panel, which another screen opens with `addPanel` and which closes with that screen. */
export abstract class AppPanelProxy<Params = void> extends AppLayerProxy<Params> {
  /** The panel's view, once it is open. */
  getUi(): this['ui'] {
    return this.ui;
  }
}

export abstract class AppPanel<Proxy extends AnyProxy = AppPanelProxy> extends AppLayer<Proxy> {}
