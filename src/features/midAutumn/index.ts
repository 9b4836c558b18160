import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { FestivalHub } from '#app/game/festival/hub';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdQuestionInfo } from '#app/generated/messages';
import { MidAutumnLottery } from './lottery';
import { MidAutumnAnswer, MidAutumnCharge, MidAutumnFlower, MidAutumnLamp, MidAutumnLogin } from './pages';
import { MidAutumnRefName, moonFestival } from './table-names';

class MidAutumnMain extends FestivalHub {
  static override __cname = 'MidAutumnMain';

  override readonly type = moonFestival;
  override readonly settings = MidAutumnRefName.MidAutumnConfigRef;
  override readonly pages = [
    { name: '祭月赏月', tab: MidAutumnLottery, badge: RedDotType.RDMidAutumnLottery },
    { name: '花灯灯谜', tab: MidAutumnLamp, badge: RedDotType.RDMidAutumnLamp },
    { name: '花好月圆', tab: MidAutumnFlower, badge: RedDotType.RDMidAutumnFlower },
    { name: '秋暮夕月', tab: MidAutumnCharge, badge: RedDotType.RDMidAutumnCharge },
    { name: '月圆签到', tab: MidAutumnLogin, badge: RedDotType.RDMidAutumnLogin },
  ];

  override getUrl = () => 'ui://中秋/组件_中秋活动';
}

/** The mid-autumn festival. */
export class CtrlMidAutumn extends CtrlBehavior {
  static override __cname = 'CtrlMidAutumn';
  declare static readonly instance: CtrlMidAutumn;

  readonly main = this.createUI(MidAutumnMain);

  openMain(): void {
    this.main.load();
  }

  showAnswer(riddle: CmdQuestionInfo): void {
    this.createUI(MidAutumnAnswer).load(riddle);
  }
}

DI.CtrlMgr.initCtrl(CtrlMidAutumn);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMidAutumn: CtrlMidAutumn;
  }
}
