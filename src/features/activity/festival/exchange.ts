/*
 * Two screens for a festival's coins: a page that shows the coins and what they can bring, and the
 * stall that lists the wares. The page's `btn_go` opens the stall through the festival object, so
 * neither layer refers to the other. Both take the event type and the table names from that same
 * object, and both start their asynchronous parts without waiting for them.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { loadEvent } from '#app/game/festival/load-event';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { Goods, SettingRow } from '#app/ref/row-shapes';
import { settingsIn } from '#app/ref/settings';
import { showEventWares } from '#app/widgets/offers/show-event-wares';
import { showGoods } from '#app/widgets/show-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { showCoins } from './coins';
import type { Festival } from './festival';
import { FestivalPage, LayerFestivalPage } from './page';

/** How many of the festival's coins the player has, what they bring, and the way to the stall. */
export abstract class FestivalExchange extends FestivalPage {
  override getUIClass = () => LayerFestivalExchange;
}

class LayerFestivalExchange extends LayerFestivalPage<FestivalExchange> {
  protected override readonly page = 'Exchange';

  override enter(params: { toPage?: number }): void {
    super.enter(params);
    const { festival } = this.proxy;
    const key = this.com.tm('btn_go');
    key.setClick(() => festival.openStall());
    // `badges` may lack an entry by its type, so a festival with this page has to define
    // `Exchange`.
    showBadge(this, key, festival.badges.Exchange!);
    void showCoins(this, festival);
    void this.showRewards();
  }

  private async showRewards(): Promise<void> {
    const { type, tables } = this.proxy.festival;
    const settings = await DI.ModelMgr.ModelAct.tableOf<SettingRow>(type, tables.settings);
    const { exchangeRewards } = settingsIn<{ exchangeRewards: Goods[] }>(settings);
    // The layer can be closed while the table is loading, so it is checked again after the wait
    // and before its list is touched.
    if (this.isValid) showGoods(this.com.tm('list_item', List), exchangeRewards);
  }
}

/** The stall where the festival's coins are spent. It lies over the page that it was opened from. */
export abstract class FestivalStall extends GameLayerProxy {
  abstract readonly festival: Festival;

  override getUIClass = () => LayerFestivalStall;
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerFestivalStall extends GameLayer<FestivalStall> {
  override readonly closesForOthers = true;

  /**
   * The stall is no `LayerFestivalPage` and inherits none of its loading, so it loads the event
   * itself before it finishes initialising.
   */
  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { type, tables } = this.proxy.festival;
    await loadEvent(type, tables.settings);
  }

  override enter(): void {
    const { festival } = this.proxy;
    void showCoins(this, festival);
    showEventWares(this, this.com.tm('list', List), festival.type, festival.tables.exchange);
  }
}
