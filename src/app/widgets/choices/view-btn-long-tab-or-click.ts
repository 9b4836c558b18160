import { Button } from '#platform/ui/button';
import { holdDown } from '#platform/ui/press-hold';

export enum BtnLongTabOrClickType {
  click = 0,
  longTab = 1,
}

/** A place to tap, or to hold for something else. */
export class ViewBtnLongTabOrClick extends Button {
  static readonly urls = ['ui://公用0组件/公用_按钮_空_长按点击'];

  static readonly __cname = 'ViewBtnLongTabOrClick';

  private stopHolding: (() => void) | undefined;

  /** Makes `listener` the one that hears how the button was pressed. */
  setEvent<Caller>(listener: (this: Caller, type: BtnLongTabOrClickType) => void, caller: Caller): void {
    this.setClick(() => listener.call(caller, BtnLongTabOrClickType.click));
    this.stopHolding?.();
    this.stopHolding = holdDown(this, () => listener.call(caller, BtnLongTabOrClickType.longTab));
  }

  override destroy(): void {
    if (!this.destroyed) this.stopHolding?.();
    super.destroy();
  }
}
