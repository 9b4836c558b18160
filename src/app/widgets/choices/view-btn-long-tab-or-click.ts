import { Button } from '#platform/ui/button';
import { onLongPress } from '#platform/ui/press-hold';

export enum BtnLongTabOrClickType {
  click = 0,
  longTab = 1,
}

/** An invisible button that distinguishes taps from long presses. */
export class ViewBtnLongTabOrClick extends Button {
  static readonly urls = ['ui://公用0组件/公用_按钮_空_长按点击'];

  static readonly __cname = 'ViewBtnLongTabOrClick';

  private stopHolding: (() => void) | undefined;

  /** Sets the callback, which replaces the previous one. */
  setEvent<Caller>(listener: (this: Caller, type: BtnLongTabOrClickType) => void, caller: Caller): void {
    this.setClick(() => listener.call(caller, BtnLongTabOrClickType.click));
    this.stopHolding?.();
    this.stopHolding = onLongPress(this, () => listener.call(caller, BtnLongTabOrClickType.longTab));
  }

  override destroy(): void {
    if (!this.destroyed) this.stopHolding?.();
    super.destroy();
  }
}
