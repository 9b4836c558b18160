/*
 * Joins the festival's five pages into one hub, which takes its settings from the festival's own
 * table.
 */
import { FestivalHub } from '#app/game/festival/hub';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { PandaLottery } from './lottery';
import { PandaCharge, PandaFlower, PandaLamp, PandaLogin } from './pages';
import { PandaRefName, pandaFestival } from './table-names';

export class PandaMain extends FestivalHub {
  override readonly type = pandaFestival;
  override readonly settings = PandaRefName.PandaConfigRef;
  /**
   * Ties each tab's name to its page class and red dot. A badge named here needs its rule in the
   * festival's badge rules, where `RDPandaAll` must include it too.
   */
  override readonly pages = [
    { name: '熊猫庆典', tab: PandaLottery, badge: RedDotType.RDPandaLottery },
    { name: '熊猫解谜', tab: PandaLamp, badge: RedDotType.RDPandaLamp },
    { name: '熊猫礼包', tab: PandaFlower, badge: RedDotType.RDPandaFlower },
    { name: '庆典累充', tab: PandaCharge, badge: RedDotType.RDPandaCharge },
    { name: '登录豪礼', tab: PandaLogin, badge: RedDotType.RDPandaLogin },
  ];

  override getUrl = () => 'ui://熊猫/组件_熊猫';
}
