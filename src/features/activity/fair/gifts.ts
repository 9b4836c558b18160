/*
 * Lists the fair's packs in two tabs that use one and the same list class. `LayerFairGift` builds
 * both tabs and gives each its parameters; `TabFairGiftList` picks the table by the `page` it
 * receives. A change to the list therefore affects both tabs.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { showPages } from '#app/game/festival/show-pages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { showPacks } from '#app/widgets/offers/show-packs';
import { List } from '#platform/ui/list';
import type { Fair } from './fair';
import { FairPage, LayerFairPage } from './page';
import { ActivityNewYearGiftPage } from './page-names';

/**
 * Parameters of a tab: the class is shared, so `page` alone tells the two apart.
 */
interface GiftList {
  fair: Fair;
  page: ActivityNewYearGiftPage;
}

/** Packs of the fair: one tab for the whole event, one for the day. */
export abstract class FairGift extends FairPage {
  /** Class of the tab that lists packs. */
  abstract readonly list: (new () => FairGiftList) & { readonly __cname: string };

  override getUIClass = () => LayerFairGift;
}

class LayerFairGift extends LayerFairPage<FairGift> {
  override readonly tables = ['payChannelRef'] as const;

  protected override readonly page = 'Gift';

  override init({ toPage }: { toPage?: number }): void {
    const { fair, list: tab } = this.proxy;
    const { Activity, Daily } = ActivityNewYearGiftPage;
    // Only the daily tab carries the badge, and a fair without a `Gift` badge leaves it with none.
    const badges = fair.badges.Gift ? [fair.badges.Gift] : [];
    const pages = [
      { name: '庆典', key: 'btn_activity', tab, params: { fair, page: Activity } },
      { name: '每日', key: 'btn_daily', tab, params: { fair, page: Daily }, badges },
    ];
    showPages(this, '页签', pages, toPage);
  }
}

export abstract class FairGiftList extends GameTabProxy<GiftList> {
  override getUIClass = () => TabFairGiftList;
}

class TabFairGiftList extends GameTab<FairGiftList> {
  override enter({ fair: { type, tables }, page }: GiftList): void {
    // Anything but `Daily` falls back to the packs of the whole event.
    const table = page === ActivityNewYearGiftPage.Daily ? tables.dailyGifts : tables.gifts;
    showPacks(this, this.com.tm('list', List), offersOfEvent(type, table), { pick: withoutFreeHead });
  }
}

/** Some tables begin with a free gift, which is not listed. */
function withoutFreeHead(rows: readonly RechargeRow[]): readonly RechargeRow[] {
  // Only the first row is examined: from rows without id, 101 and 102, the last two remain. An
  // empty table stays empty.
  return rows[0]?.goodsId ? rows : rows.slice(1);
}
