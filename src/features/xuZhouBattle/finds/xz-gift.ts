/*
 * Lets the player spend a key on a chest of the map. The layer shows the chest's rewards and the
 * key count, sends a pick-up request for the event passed in by the proxy, and closes itself once
 * the model reports success.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showGoods } from '#app/widgets/goods/show-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { XZ_enent } from '../event-kinds';
import type { MapEvent } from '../model-xu-zhoubattle';
import { valleySetting } from '../settings';

/** Opens a chest with a key. */
export class XZgift extends GameLayerProxy<MapEvent> {
  override getUIClass = () => LayerXZgift;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_宝箱';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerXZgift extends GameLayer<XZgift> {
  override readonly closesForOthers = true;
  override readonly tables = ['xuzhouBattleConfigRef'] as const;

  override init(): void {
    showGoods(this.com.tm('list_reward', List), valleySetting('boxRewardC'));
    this.com.tm('lb_num').text = `${this.keys}/1`;
    this.com.tm('btn_set').setClick(() => this.open());
  }

  /**
   * A missing stock entry counts as zero keys: the label then reads 0/1 and opening is refused.
   */
  private get keys(): number {
    return DI.CacheMgr.getCmdSundriesVO(valleySetting('keyRefId'))?.number ?? 0;
  }

  private async open(): Promise<void> {
    if (this.keys < 1) {
      DI.showTipFW('钥匙数量不足');
      return;
    }
    const { stageRefId, eventInfo } = this.proxy.initParams;
    const { ModelXuZhoubattle } = DI.ModelMgr;
    const isOpen = await ModelXuZhoubattle.CmdXuzhouBattlePickUpThingsReqMsg(
      stageRefId,
      XZ_enent.baoxiang,
      eventInfo?.refId[0] ?? 0,
    );
    // The layer may have been closed while the request ran. After a failure it stays open for
    // another try.
    if (isOpen && this.isValid) this.unload();
  }
}
