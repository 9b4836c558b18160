/*
 * Shows a vice general's name, level, skill and gains in a popup, for one the player owns as well
 * as for a mere kind. Whether the buttons appear depends on the parameters: they need a unique id
 * and must not be hidden. From here the player can go on to splitting this vice general or to the
 * screen that assigns one to a hero.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showCell } from '#app/game/bag/item-cell';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import { closeIfOpen } from '#app/utils/close-if-open';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';
import { openForFirstHero } from '../gear/open-gear';
import { unlocks } from '../gear/unlocks';
import { showGains, showSkill } from './show-general';

interface ViceGeneralParams {
  refId: number;
  level?: number;
  /** Unique id, if the player owns the vice general. */
  uid?: Int64;
  /** Hides all buttons. */
  hideBtn?: boolean;
}

/** Details of a vice general. */
export class AssistantMonsterInfo extends GameLayerProxy<ViceGeneralParams> {
  override getUIClass = () => LayerAssistantMonsterInfo;
  override getUrl = () => 'ui://武将副将/组件_武将副将_详情';
}

class LayerAssistantMonsterInfo extends GoodsPopup<ViceGeneralParams> {
  protected override refIdOf({ refId }: ViceGeneralParams): number {
    return refId;
  }

  protected override show(): void {
    const { com } = this;
    // Without a level the first one is shown, as for a kind that nobody has raised yet.
    const { refId, level = 1, uid, hideBtn } = this.shown;
    const facts = factsOf(refId);
    showCell(com, refId, facts, { cell: 'com_icon' });
    com.tm('lb_name').text = FW.G_W(facts.name);
    com.tm('lb_type').text = StringUtil.format(FW.G_W('{0}级'), level);
    com.tm('lb_desc').text = FW.G_W(facts.desc);
    showSkill(com.tm('lb_skill'), refId, level);
    showGains(com.tm('list_prop', List), refId, level, false);
    // A kind has no unique id, so there is nothing to split or assign. `hideBtn` also hides the
    // buttons for owned ones.
    com.setSelectedPage('按钮', !!uid && !hideBtn);
    com.tm('btn_split').setClick(() => {
      // `uid` was taken from the parameters earlier, so it is still at hand after the popup has
      // closed.
      this.unload();
      if (uid) DI.CtrlMgr.CtrlBag.AssistantMonsterSplit.load(uid);
    });
    com.tm('btn_put_on').setClick(this.toHero, this);
  }

  private toHero(): void {
    const { AssistantMonsterMain } = DI.CtrlMgr.CtrlHero;
    // If no hero screen could be opened, the popup and the bag stay as they are. Otherwise both
    // close, so that they don't remain open along with the hero's screen.
    if (!openForFirstHero(unlocks.viceGeneral(), heroId => AssistantMonsterMain.load(heroId))) return;
    this.unload();
    closeIfOpen(DI.CtrlMgr.CtrlBag.BagMain);
  }
}
