/*
 * Base for the pages of a fair: a proxy that carries the fair, and a layer that wires up whatever
 * its design contains. Loading waits for the fair's event; entering then shows its time, ties the
 * page's own badge to a state of the design, and connects the buttons that lead elsewhere. A page
 * that overrides `enter` or `initAsync` has to call the base version, or it loses this wiring.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { leaveAtEnd } from '#app/game/festival/leave-at-end';
import { loadEvent } from '#app/game/festival/load-event';
import { showFestivalTime } from '#app/game/festival/show-festival-time';
import { showBadge, watchBadges } from '#app/game/red-dot/show-badge';
import { LayerOrder } from '#framework/ui/layer-order';
import type { ParamsOf } from '#framework/ui/ui-base-proxy';
import type { Fair, FairPageName } from './fair';

/** Page of a fair. `toPage` selects the first tab on pages that have tabs. */
export abstract class FairPage extends GameLayerProxy<{ toPage?: number }> {
  abstract readonly fair: Fair;

  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Buttons that lead to the fair's other pages. */
const keys: Readonly<Record<string, FairPageName>> = {
  btn_dengLu: 'Login',
  btn_duiHuan: 'Exchange',
  btn_liBao: 'Gift',
  btn_jiaoZi: 'JiaoZi',
  btn_leichong: 'leiChong',
};

export abstract class LayerFairPage<Page extends FairPage = FairPage> extends GameLayer<Page> {
  override readonly closesForOthers = true;

  protected abstract readonly page: FairPageName;

  override async initAsync(params: ParamsOf<Page>): Promise<void> {
    await super.initAsync(params);
    const { type, tables } = this.proxy.fair;
    await loadEvent(type, tables.settings);
  }

  override enter(_params: ParamsOf<Page>): void {
    const { com } = this;
    const { type, badges } = this.proxy.fair;
    showFestivalTime(this, com.tm('text_time'), type);
    leaveAtEnd(this, type);
    const ownBadge = badges[this.page];
    if (ownBadge) {
      const light = () => com.setSelectedPage('按钮红点', DI.ModelMgr.ModelRedDot.getIsActive([ownBadge]));
      watchBadges(this, [ownBadge], light);
    }
    for (const [name, page] of Object.entries(keys)) {
      const key = com.find(name);
      const badge = badges[page];
      // A button needs both a place in the design and a badge in `badges`. Without a badge for
      // 'Gift', `btn_liBao` gets no click handler either.
      if (!key || !badge) continue;
      key.setClick(() => this.turnTo(page));
      showBadge(this, key, badge);
    }
  }

  /** The main page stays open below the others. */
  private turnTo(page: FairPageName): void {
    this.proxy.fair.open(page);
    // From 'Login' to 'Gift' the first page closes, so pages don't pile up over the main one.
    if (this.page !== 'Main') this.unload();
  }
}
