import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { NormalInfoType } from '#app/enum/help-text';
import type { AnyProxy, ParamsOf } from '#framework/ui/ui-base-proxy';

/** Tab of the workshop, for one craft. */
export abstract class WorkshopTabProxy<Params = void> extends GameTabProxy<Params> {
  /** Called when the player opens the tab or returns to it. */
  updateView(): void {
    const view = this.getTabUI() as WorkshopTab<AnyProxy> | undefined;
    if (view?.isInit) view.refresh();
  }
}

export abstract class WorkshopTab<Proxy extends AnyProxy> extends GameTab<Proxy> {
  protected abstract readonly help: NormalInfoType;

  override init(_params: ParamsOf<Proxy>): void {
    this.com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(this.help));
    this.com.tm('btn_close').setClick(this.unload, this);
  }

  /** Shows what may have changed while another tab was open. Default: no update. */
  refresh(): void {}
}
