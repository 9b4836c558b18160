import { UIBase } from './ui-base';
import { type AnyProxy, UIBaseProxy } from './ui-base-proxy';

/** A tab page of another screen. */
export abstract class AppTabProxy<Params = void> extends UIBaseProxy<Params> {
  static override __cname = 'AppTabProxy';

  /** The page's view, once the tab was shown. */
  getTabUI(): this['ui'] {
    return this.ui;
  }
}

export abstract class AppTab<Proxy extends AnyProxy = AppTabProxy> extends UIBase<Proxy> {
  static override __cname = 'AppTab';

  /** Closes the screen that the tab belongs to. */
  override unload(): void {
    this.parent?.unload();
  }

  protected override fillsContainer(): boolean {
    return true;
  }
}
