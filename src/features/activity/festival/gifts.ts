/*
 * The gift page of a festival, with two tabs that share one class. The page hands each tab the
 * festival and a page value, and the tab uses that value to pick the table whose packs it lists.
 * Rows pass through a filter that drops a leading row without goods to buy.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { showPages } from '#app/game/festival/show-pages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { showPacks } from '#app/widgets/offers/show-packs';
import { List } from '#platform/ui/list';
import type { Festival } from './festival';
import { FestivalPage, LayerFestivalPage } from './page';
import { ActivityNewYearGiftPage } from './page-names';

/**
 * Parameters of a tab. `page` is the one thing that differs between the two.
 */
interface GiftList {
  festival: Festival;
  page: ActivityNewYearGiftPage;
}

/** The festival's packs: those of the whole feast and those of the day. */
export abstract class FestivalGift extends FestivalPage {
  /** The tab that lists the packs of a page. */
  abstract readonly list: (new () => FestivalGiftList) & { readonly __cname: string };

  override getUIClass = () => LayerFestivalGift;
}

class LayerFestivalGift extends LayerFestivalPage<FestivalGift> {
  override readonly tables = ['payChannelRef'] as const;

  protected override readonly page = 'Gift';

  override init({ toPage }: { toPage?: number }): void {
    const { festival, list: tab } = this.proxy;
    const { Activity, Daily } = ActivityNewYearGiftPage;
    // Without a gift badge the daily tab gets an empty list; the other tab has no badge in either
    // case.
    const badges = festival.badges.Gift ? [festival.badges.Gift] : [];
    const pages = [
      { name: '庆典', key: 'btn_activity', tab, params: { festival, page: Activity } },
      { name: '每日', key: 'btn_daily', tab, params: { festival, page: Daily }, badges },
    ];
    showPages(this, '页签', pages, toPage);
  }
}

export abstract class FestivalGiftList extends GameTabProxy<GiftList> {
  override getUIClass = () => TabFestivalGiftList;
}

class TabFestivalGiftList extends GameTab<FestivalGiftList> {
  override enter({ festival: { type, tables }, page }: GiftList): void {
    // Anything but `Daily` falls back to the packs of the whole festival.
    const table = page === ActivityNewYearGiftPage.Daily ? tables.dailyGifts : tables.gifts;
    showPacks(this, this.com.tm('list', List), offersOfEvent(type, table), { pick: withoutFreeHead });
  }
}

/** A table may begin with something free that is no pack of the list. */
function withoutFreeHead(rows: readonly RechargeRow[]): readonly RechargeRow[] {
  // Looks at the first row alone. If the `goodsId` values are 0, 11, 12, the rows with 11 and 12
  // remain; with 11, 0, 12 nothing is removed. An empty table gives an empty list.
  return rows[0]?.goodsId ? rows : rows.slice(1);
}
