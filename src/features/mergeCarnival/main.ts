/*
 * Assembles the event's main window from six pages, each paired with its UI name and red dot. The
 * shared hub gets the event type and the settings table from here, and the sign-in page likewise
 * only supplies its type, table and layout.
 */
import { FestivalHub } from '#app/game/festival/hub';
import { FestivalLoginPage } from '#app/game/festival/login-page';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { MergeCarnivalGift } from './gifts';
import { MergeCarnivalExtract } from './lottery';
import { MergeCarnivalPlan } from './plans';
import { MergeCarnivalRank } from './ranking';
import { MergeCarnivalShop } from './shop';
import { carnival, carnivalTables } from './table-names';

class MergeCarnivalSign extends FestivalLoginPage {
  override readonly type = carnival;
  override readonly table = carnivalTables.login;

  override getUrl = () => 'ui://合服/组件_合服狂欢_合服签到';
}

export class MergeCarnivalMain extends FestivalHub {
  override readonly type = carnival;
  override readonly settings = carnivalTables.settings;
  /**
   * The order matters to callers of `load`, which pass a position counted from 0: 1 opens the gift
   * packs and 5 the sign-in.
   */
  override readonly pages = [
    { name: '奇珍异宝', tab: MergeCarnivalExtract, badge: RedDotType.RDMergeCarnivalExtract },
    { name: '合服礼遇', tab: MergeCarnivalGift, badge: RedDotType.RDMergeCarnivalGift },
    { name: '元宝计划', tab: MergeCarnivalPlan, badge: RedDotType.RDMergeCarnivalPlan },
    { name: '合服金榜', tab: MergeCarnivalRank, badge: RedDotType.RDMergeCarnivalRank },
    { name: '合服商店', tab: MergeCarnivalShop, badge: RedDotType.RDMergeCarnivalShop },
    { name: '合服签到', tab: MergeCarnivalSign, badge: RedDotType.RDMergeCarnivalSign },
  ];

  override getUrl = () => 'ui://合服/组件_合服狂欢';
}
