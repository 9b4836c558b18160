/*
 * Configures the shared `BeastMain` for this event with its description, the names of the
 * interface parts and five pages, which pair a tab class with a red dot.
 */
import { BeastMain } from '#app/game/beast-event/main';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { ActGodBeastPage, godBeast } from './event';
import { GodBeastBaoZang, GodBeastMiZong, GodBeastTanBao, GodBeastZhenFa, GodBeastZhenLing } from './pages';

const { ZhenLing, TanBao, BaoZang, MiZong, ZhenFa } = ActGodBeastPage;

export class GodBeastMain extends BeastMain {
  override readonly event = godBeast;
  override readonly keys = { list: 'page_list', name: '页签', badge: '红点' };
  /**
   * Listed by ascending id, from 0 for `ZhenLing` to 4 for `ZhenFa`. The dot of `MiZong` goes by
   * another name, `RDActGodBeastTanSuo`.
   */
  override readonly pages = [
    { id: ZhenLing, name: '真灵', tab: GodBeastZhenLing, badge: RedDotType.RDActGodBeastZhenLin },
    { id: TanBao, name: '探宝', tab: GodBeastTanBao, badge: RedDotType.RDActGodBeastTanBao },
    { id: BaoZang, name: '宝藏', tab: GodBeastBaoZang, badge: RedDotType.RDActGodBeastBaoZang },
    { id: MiZong, name: '迷踪', tab: GodBeastMiZong, badge: RedDotType.RDActGodBeastTanSuo },
    { id: ZhenFa, name: '阵法', tab: GodBeastZhenFa, badge: RedDotType.RDActGodBeastZhenFa },
  ];

  override getUrl = () => 'ui://神兽驱邪/组件_神兽驱邪_主界面';
}
