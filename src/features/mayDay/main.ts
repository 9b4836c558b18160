/*
 * Puts the event's five pages together in one hub. Each entry joins a tab's name, its class and
 * the red dot that belongs to it, while the hub class supplies the behaviour.
 */
import { FestivalHub } from '#app/game/festival/hub';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { MayDayLogin } from './login';
import { MayDayLabor } from './lottery';
import { MayDayGift, MayDayGlory } from './pages';
import { MayDayLuck } from './pond';
import { labourFestival, MayDayRefName } from './table-names';

export class MayDayMain extends FestivalHub {
  override readonly type = labourFestival;
  override readonly settings = MayDayRefName.labourConfigRef;
  /**
   * The order matters: `load` takes a position in this list, so 0 opens the login gifts and 1 the
   * carp lottery.
   */
  override readonly pages = [
    { name: '登录豪礼', tab: MayDayLogin, badge: RedDotType.RDMayDayLogin },
    { name: '幸运锦鲤', tab: MayDayLuck, badge: RedDotType.RDMayDayLuck },
    { name: '勤劳致富', tab: MayDayLabor, badge: RedDotType.RDMayDayLabor },
    { name: '辛勤礼包', tab: MayDayGift, badge: RedDotType.RDMayDayGift },
    { name: '劳动光荣', tab: MayDayGlory, badge: RedDotType.RDMayDayGlory },
  ];

  override getUrl = () => 'ui://劳动光荣2/组件_劳动光荣2';
}
