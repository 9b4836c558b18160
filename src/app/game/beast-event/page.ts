import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { KyLinBoxType } from '#app/generated/enums';
import { showTimeLeft } from '#app/widgets/show-time-left';
import type { ParamsOf } from '#framework/ui/ui-base-proxy';
import type { BeastEvent, BeastTables } from './beast-event';

/** Base class of the pages of a beast event. */
export abstract class BeastPage extends GameTabProxy {
  abstract readonly event: BeastEvent;
}

export abstract class TabBeastPage<Page extends BeastPage = BeastPage> extends GameTab<Page> {
  /** Help text of the page. Packs have none. */
  protected readonly topic?: keyof BeastEvent['help'];
  protected data!: BeastTables;

  protected get event(): BeastEvent {
    return this.proxy.event;
  }

  override async initAsync(params: ParamsOf<Page>): Promise<void> {
    await super.initAsync(params);
    [this.data] = await Promise.all([this.event.loadTables(), DI.ModelMgr.ModelBag.preloadBagRefs()]);
  }

  override init(): void {
    const { topic } = this;
    if (!topic) return;
    const help = this.event.help[topic];
    this.com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(help));
  }

  override enter(): void {
    showTimeLeft(this, this.com.tm('lb_time'), this.event.endTime());
    this.whenDayBegins(() => void this.refresh());
  }

  /** Reloads the page's state from the server. The packs page reloads by itself. */
  protected async refresh(): Promise<void> {}

  /** Claims a reward box. Ignores further taps on boxes until its new state is shown. */
  protected async takeBox(refId: number, type: KyLinBoxType): Promise<void> {
    await this.askOnce(async () => {
      if ((await this.event.takeBox(refId, type)) && this.isValid) await this.refresh();
    });
  }
}
