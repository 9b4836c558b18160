import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { FestivalHub } from '#app/game/festival/hub';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdQuestionInfo } from '#app/generated/messages';
import { PandaLottery } from './lottery';
import { PandaAnswer, PandaCharge, PandaFlower, PandaLamp, PandaLogin } from './pages';
import { PandaRefName, pandaFestival } from './table-names';

class PandaMain extends FestivalHub {
  static override __cname = 'PandaMain';

  override readonly type = pandaFestival;
  override readonly settings = PandaRefName.PandaConfigRef;
  override readonly pages = [
    { name: '熊猫庆典', tab: PandaLottery, badge: RedDotType.RDPandaLottery },
    { name: '熊猫解谜', tab: PandaLamp, badge: RedDotType.RDPandaLamp },
    { name: '熊猫礼包', tab: PandaFlower, badge: RedDotType.RDPandaFlower },
    { name: '庆典累充', tab: PandaCharge, badge: RedDotType.RDPandaCharge },
    { name: '登录豪礼', tab: PandaLogin, badge: RedDotType.RDPandaLogin },
  ];

  override getUrl = () => 'ui://熊猫/组件_熊猫';
}

/** The festival of the pandas. */
export class CtrlPanda extends CtrlBehavior {
  static override __cname = 'CtrlPanda';
  declare static readonly instance: CtrlPanda;

  readonly main = this.createUI(PandaMain);

  openMain(): void {
    this.main.load();
  }

  showAnswer(riddle: CmdQuestionInfo): void {
    this.createUI(PandaAnswer).load(riddle);
  }
}

DI.CtrlMgr.initCtrl(CtrlPanda);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlPanda: CtrlPanda;
  }
}
