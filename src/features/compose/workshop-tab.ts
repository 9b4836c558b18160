import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { NormalInfoType } from '#app/enum/help-text';
import type { AnyProxy, ParamsOf } from '#framework/ui/ui-base-proxy';

/** A craft of the workshop. */
export abstract class WorkshopTabProxy<Params = void> extends GameTabProxy<Params> {
  /** The player has come back to it. */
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

  /** Shows what may have changed while the player was at another craft. By default it stands as he left it. */
  refresh(): void {}
}
