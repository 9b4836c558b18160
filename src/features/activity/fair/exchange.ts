/*
 * Shows what the fair's coins are worth and sells goods for them. The exchange page is one of the
 * fair's pages and its button calls `openStall`; the stall is a separate layer with a sort order
 * of its own. Both take their tables from the same `Fair` and show the coin count through
 * `showCoins`, so a purchase in the stall updates both numbers while both are open.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { loadEvent } from '#app/game/festival/load-event';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { Goods, SettingRow } from '#app/ref/row-shapes';
import { settingsIn } from '#app/ref/settings';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showEventItems } from '#app/widgets/offers/show-event-items';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { showCoins } from './coins';
import type { Fair } from './fair';
import { FairPage, LayerFairPage } from './page';

/** Shows the player's coins and what they buy, with a button that opens the stall. */
export abstract class FairExchange extends FairPage {
  override getUIClass = () => LayerFairExchange;
}

class LayerFairExchange extends LayerFairPage<FairExchange> {
  protected override readonly page = 'Exchange';

  override enter(params: { toPage?: number }): void {
    super.enter(params);
    const { fair } = this.proxy;
    const key = this.com.tm('btn_go');
    key.setClick(() => fair.openStall());
    // `badges` is optional per page, so a fair that uses this page must define `Exchange`.
    showBadge(this, key, fair.badges.Exchange!);
    // The coins and the rewards load independently, and neither delays the page.
    void showCoins(this, fair);
    void this.showRewards();
  }

  private async showRewards(): Promise<void> {
    const { type, tables } = this.proxy.fair;
    const settings = await DI.ModelMgr.ModelAct.tableOf<SettingRow>(type, tables.settings);
    const { exchangeRewards } = settingsIn<{ exchangeRewards: Goods[] }>(settings);
    // The table may arrive after the page has closed.
    if (this.isValid) showGoods(this.com.tm('list_item', List), exchangeRewards);
  }
}

/** Shop for the fair's coins. Opens above the page that it was opened from. */
export abstract class FairStall extends GameLayerProxy {
  /**
   * Each fair's subclass supplies its `Fair`, from which the layer reads the type and the tables.
   */
  abstract readonly fair: Fair;

  override getUIClass = () => LayerFairStall;
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerFairStall extends GameLayer<FairStall> {
  /**
   * The flag is read by the base layer.
   */
  override readonly closesForOthers = true;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { type, tables } = this.proxy.fair;
    // The settings table is awaited as part of initialisation, after that of the base class.
    await loadEvent(type, tables.settings);
  }

  override enter(): void {
    const { fair } = this.proxy;
    void showCoins(this, fair);
    showEventItems(this, this.com.tm('list', List), fair.type, fair.tables.exchange);
  }
}
