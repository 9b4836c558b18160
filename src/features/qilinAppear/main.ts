/*
 * Assembles the event's main window from five tabs, each with its id, title, page class and red
 * dot. The switching itself is inherited from BeastMain.
 */
import { BeastMain } from '#app/game/beast-event/main';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { eQilinAppearActivityType, qilin } from './event';
import { QiLinBaoZhang, QiLinMiZhong, QiLinTanBao, QiLinZhenFa, QiLinZhenLing } from './pages';

const { ZhenLing, TanBao, MiZong, ZhenFa, BaoZang } = eQilinAppearActivityType;

export class QilinAppearMain extends BeastMain {
  override readonly event = qilin;
  /**
   * Names of the layout's children and controllers, so they must match the layout in `getUrl`.
   */
  override readonly keys = { list: 'list', name: 'type', badge: 'hasRed' };
  /**
   * The ids must stay those of the enum, because `qilin.pages` refers to the hunt and the packs by
   * them.
   */
  override readonly pages = [
    { id: ZhenLing, name: '神兽真灵', tab: QiLinZhenLing, badge: RedDotType.RDKyLinZhenLin },
    { id: TanBao, name: '神兽探宝', tab: QiLinTanBao, badge: RedDotType.RDKyLinTanBao },
    { id: MiZong, name: '神兽迷踪', tab: QiLinMiZhong, badge: RedDotType.RDKyLinTanSuo },
    { id: ZhenFa, name: '神兽阵法', tab: QiLinZhenFa, badge: RedDotType.RDKyLinZhenFa },
    { id: BaoZang, name: '神兽宝藏', tab: QiLinBaoZhang, badge: RedDotType.RDKyLinBaoZang },
  ];

  override getUrl = () => 'ui://烈焰麒麟/组件_烈焰麒麟_main';
}
