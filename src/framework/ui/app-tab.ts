import { UIBase } from './ui-base';
import {
  type AnyProxy,
  type OpenArguments,
  type ParamsOf,
  type ProxyClass,
  UIBaseProxy,
} from './ui-base-proxy';

/** Base class for the proxy of a tab page. */
export abstract class AppTabProxy<Params = void> extends UIBaseProxy<Params> {
  /** The page's view, after the tab was first shown. */
  getTabUI(): this['ui'] {
    return this.ui;
  }

  /** Opens a panel of the tab's screen. The panel stays open when the player switches to another tab. */
  override addPanel<Type extends ProxyClass>(
    type: Type,
    ...params: OpenArguments<ParamsOf<InstanceType<Type>>>
  ): InstanceType<Type> {
    return this.parent!.addPanel(type, ...params);
  }
}

export abstract class AppTab<Proxy extends AnyProxy = AppTabProxy> extends UIBase<Proxy> {
  /** Closes the screen that the tab belongs to. */
  override unload(): void {
    this.parent?.unload();
  }

  protected override fillsContainer(): boolean {
    return true;
  }
}
