/*
 * Assembles the festival window from five tabs, each with a title, a class and a badge. The
 * window's own behaviour comes from `FestivalHub`; only the configuration is given here.
 */
import { FestivalHub } from '#app/game/festival/hub';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { DuanWuEatZongZi } from './lottery';
import { DuanWuLogin, DuanWuNongQing, DuanWuZongYi } from './pages';
import { DuanWuShipRun } from './race';
import { boatFestival, boatTables } from './table-names';

export class DuanWuMain extends FestivalHub {
  override readonly type = boatFestival;
  override readonly settings = boatTables.settings;
  /**
   * The order counts: `load` takes an index into this list, so `load(2)` opens the lottery.
   */
  override readonly pages = [
    { name: '龙舟竞渡', tab: DuanWuShipRun, badge: RedDotType.RDDuanWuShipRun },
    { name: '粽香登录', tab: DuanWuLogin, badge: RedDotType.RDDuanWuSignGift },
    { name: '食粽知味', tab: DuanWuEatZongZi, badge: RedDotType.RDDuanWuEatZongZi },
    { name: '浓情端午', tab: DuanWuNongQing, badge: RedDotType.RDDuanWuNongQing },
    { name: '粽意豪情', tab: DuanWuZongYi, badge: RedDotType.RDDuanWuZongYi },
  ];

  override getUrl = () => 'ui://端午粽意/组件_端午粽意';
}
