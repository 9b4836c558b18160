/*
 * Puts the five pages of the event behind one screen. Each page entry pairs a title with its class
 * and red dot, and the shared hub gets the activity type and the settings table from here.
 */
import { FestivalHub } from '#app/game/festival/hub';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { MidAutumnLottery } from './lottery';
import { MidAutumnCharge, MidAutumnFlower, MidAutumnLamp, MidAutumnLogin } from './pages';
import { MidAutumnRefName, moonFestival } from './table-names';

export class MidAutumnMain extends FestivalHub {
  override readonly type = moonFestival;
  override readonly settings = MidAutumnRefName.MidAutumnConfigRef;
  /**
   * Each badge has to belong to the page beside it, as nothing here checks the pair.
   */
  override readonly pages = [
    { name: '祭月赏月', tab: MidAutumnLottery, badge: RedDotType.RDMidAutumnLottery },
    { name: '花灯灯谜', tab: MidAutumnLamp, badge: RedDotType.RDMidAutumnLamp },
    { name: '花好月圆', tab: MidAutumnFlower, badge: RedDotType.RDMidAutumnFlower },
    { name: '秋暮夕月', tab: MidAutumnCharge, badge: RedDotType.RDMidAutumnCharge },
    { name: '月圆签到', tab: MidAutumnLogin, badge: RedDotType.RDMidAutumnLogin },
  ];

  override getUrl = () => 'ui://中秋/组件_中秋活动';
}
