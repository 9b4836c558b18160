/*
 * Two pages that consist of a list: the login tasks and the rewards for payments. Each runs the
 * common `enter` of the festival pages first and then fills its list from a table that the
 * festival names.
 */
import { showEventTasks, showEventTiers } from '#app/widgets/offers/show-event-tasks';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { List } from '#platform/ui/list';
import { FestivalPage, LayerFestivalPage } from './page';

/**
 * Writes progress as, for example, "(3/5)" for 3 done out of 5.
 */
export const inBrackets = { progress: (done: string, target: string) => `(${done}/${target})` };

/** What every day of the festival brings to those who come. */
export abstract class FestivalLogin extends FestivalPage {
  override getUIClass = () => LayerFestivalLogin;
}

class LayerFestivalLogin extends LayerFestivalPage<FestivalLogin> {
  protected override readonly page = 'Login';

  override enter(params: { toPage?: number }): void {
    super.enter(params);
    const { type, tables } = this.proxy.festival;
    showEventTasks(this, this.com.tm('list', List), type, tables.login);
  }
}

/** What the player has paid during the festival, and what that brings. */
export abstract class FestivalRecharge extends FestivalPage {
  override getUIClass = () => LayerFestivalRecharge;
}

class LayerFestivalRecharge extends LayerFestivalPage<FestivalRecharge> {
  protected override readonly page = 'leiChong';

  override enter(params: { toPage?: number }): void {
    super.enter(params);
    const { type, tables } = this.proxy.festival;
    // `recharge` is optional in `FestivalTables`, and the new year tables have none. A festival
    // may offer this page only if it names that table.
    showEventTiers(this, this.com.tm('list', List), type, tables.recharge!, inBrackets);
    // The page closes when a new day begins, so it doesn't stay open with the list of the day
    // before.
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.unload);
  }
}
