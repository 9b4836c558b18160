import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { showTimeLeft } from '#app/widgets/show-time-left';
import type { ParamsOf } from '#framework/ui/ui-base-proxy';
import type { BeastEvent, BeastTables } from './beast-event';

/** A page of an event around a divine beast. */
export abstract class BeastPage extends GameTabProxy {
  abstract readonly event: BeastEvent;
}

export abstract class TabBeastPage<Page extends BeastPage = BeastPage> extends GameTab<Page> {
  /** Its help text; the packs need none. */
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

  /** Asks the server how the page stands. Packs do so by themselves. */
  protected async refresh(): Promise<void> {}
}
