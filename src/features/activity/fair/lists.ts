/*
 * Fills two pages of the fair with lists from its tables: login tasks and tiers of payment. Both
 * layers let the base class enter first and then draw their list.
 */
import { showEventTasks, showEventTiers } from '#app/widgets/offers/show-event-tasks';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { List } from '#platform/ui/list';
import { FairPage, LayerFairPage } from './page';

/**
 * Turns 3 of 5 into `(3/5)`; the kitchen's task list uses the same format.
 */
export const inBrackets = { progress: (done: string, target: string) => `(${done}/${target})` };

/** Login gifts of the fair. */
export abstract class FairLogin extends FairPage {
  override getUIClass = () => LayerFairLogin;
}

class LayerFairLogin extends LayerFairPage<FairLogin> {
  protected override readonly page = 'Login';

  override enter(params: { toPage?: number }): void {
    super.enter(params);
    const { type, tables } = this.proxy.fair;
    showEventTasks(this, this.com.tm('list', List), type, tables.login);
  }
}

/** Rewards for the total paid during the fair. */
export abstract class FairRecharge extends FairPage {
  override getUIClass = () => LayerFairRecharge;
}

class LayerFairRecharge extends LayerFairPage<FairRecharge> {
  protected override readonly page = 'leiChong';

  override enter(params: { toPage?: number }): void {
    super.enter(params);
    const { type, tables } = this.proxy.fair;
    // The table is optional, so only a fair that has one may offer this page.
    showEventTiers(this, this.com.tm('list', List), type, tables.recharge!, inBrackets);
    // The page closes itself when a new day begins.
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.unload);
  }
}
