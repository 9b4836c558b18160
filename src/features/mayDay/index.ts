import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { FestivalHub } from '#app/game/festival/hub';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { MayDayLogin } from './login';
import { MayDayLabor } from './lottery';
import { MayDayGift, MayDayGlory } from './pages';
import { MayDayLuck } from './pond';
import { labourFestival, MayDayRefName } from './table-names';
import { MayDayAttendLuck } from './tickets';

class MayDayMain extends FestivalHub {
  static override __cname = 'MayDayMain';

  override readonly type = labourFestival;
  override readonly settings = MayDayRefName.labourConfigRef;
  override readonly pages = [
    { name: '登录豪礼', tab: MayDayLogin, badge: RedDotType.RDMayDayLogin },
    { name: '幸运锦鲤', tab: MayDayLuck, badge: RedDotType.RDMayDayLuck },
    { name: '勤劳致富', tab: MayDayLabor, badge: RedDotType.RDMayDayLabor },
    { name: '辛勤礼包', tab: MayDayGift, badge: RedDotType.RDMayDayGift },
    { name: '劳动光荣', tab: MayDayGlory, badge: RedDotType.RDMayDayGlory },
  ];

  override getUrl = () => 'ui://劳动光荣2/组件_劳动光荣2';
}

/** The festival of those who work. */
export class CtrlMayDay extends CtrlBehavior {
  static override __cname = 'CtrlMayDay';
  declare static readonly instance: CtrlMayDay;

  readonly main = this.createUI(MayDayMain);

  openMain(): void {
    this.main.load();
  }

  /** @param left - how often the player can still take part */
  showAttendLuck(left: number): void {
    this.createUI(MayDayAttendLuck).load(left);
  }
}

DI.CtrlMgr.initCtrl(CtrlMayDay);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMayDay: CtrlMayDay;
  }
}
