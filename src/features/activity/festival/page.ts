/*
 * Base for the pages of a festival, used by all its screens that extend `LayerFestivalPage`. A
 * subclass names its page, and the proxy supplies the festival with its type, tables and badges.
 * The event is loaded during initialisation, and `enter` then fills in the time, the page's own
 * badge and the keys to other pages. Navigation goes through `festival.open`, so a page needs no
 * import of the others.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { loadEvent } from '#app/game/festival/load-event';
import { showFestivalTime } from '#app/game/festival/show-festival-time';
import { showBadge, watchBadges } from '#app/game/red-dot/show-badge';
import { LayerOrder } from '#framework/ui/layer-order';
import type { ParamsOf } from '#framework/ui/ui-base-proxy';
import type { Festival, FestivalPageName } from './festival';

/** A page of a festival. Some begin with one of their own pages. */
export abstract class FestivalPage extends GameLayerProxy<{ toPage?: number }> {
  abstract readonly festival: Festival;

  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** The keys that lead from page to page. A page has those of the others. */
const keys: Readonly<Record<string, FestivalPageName>> = {
  btn_dengLu: 'Login',
  btn_duiHuan: 'Exchange',
  btn_liBao: 'Gift',
  btn_jiaoZi: 'JiaoZi',
  btn_leichong: 'leiChong',
};

export abstract class LayerFestivalPage<Page extends FestivalPage = FestivalPage> extends GameLayer<Page> {
  override readonly closesForOthers = true;

  protected abstract readonly page: FestivalPageName;

  override async initAsync(params: ParamsOf<Page>): Promise<void> {
    await super.initAsync(params);
    const { type, tables } = this.proxy.festival;
    await loadEvent(type, tables.settings);
  }

  /**
   * Subclasses with content of their own call this first and then add to it.
   */
  override enter(_params: ParamsOf<Page>): void {
    const { com } = this;
    const { type, badges } = this.proxy.festival;
    showFestivalTime(this, com.tm('text_time'), type);
    const ownBadge = badges[this.page];
    // A page without an entry in `badges` leaves the '按钮红点' state as the design has it.
    if (ownBadge) {
      const light = () => com.setSelectedPage('按钮红点', DI.ModelMgr.ModelRedDot.getIsActive([ownBadge]));
      watchBadges(this, [ownBadge], light);
    }
    for (const [name, page] of Object.entries(keys)) {
      const key = com.find(name);
      const badge = badges[page];
      // One table of keys serves every page: a design leaves out the key to itself, and that key
      // is skipped here. A key whose page has no badge is skipped too and stays without a click
      // handler.
      if (!key || !badge) continue;
      key.setClick(() => this.turnTo(page));
      showBadge(this, key, badge);
    }
  }

  /** The festival itself stays open below its pages. */
  private turnTo(page: FestivalPageName): void {
    this.proxy.festival.open(page);
    if (this.page !== 'Main') this.unload();
  }
}
