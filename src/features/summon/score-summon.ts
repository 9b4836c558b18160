/*
 * Shows the price of one draw from the score pool and enables the button only if the bag covers
 * it. A tap checks the VIP level, closes the panel and leaves the draw to ModelSummon.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { scorePoolId, vipForScorePool } from '#app/enum/summon';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { LayerOrder } from '#framework/ui/layer-order';

/** Exchanges the points from draws for another hero. */
export class ScoreSummon extends GamePanelProxy {
  override getUIClass = () => PanelScoreSummon;
  override getUrl = () => 'ui://招募/组件_招募_积分寻访';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelScoreSummon extends GamePanel<ScoreSummon> {
  /**
   * The price in init is read from this table through priceOfDraws.
   */
  override readonly tables = ['poolInfoRef'] as const;

  override init(): void {
    const { com } = this;
    const price = DI.ModelMgr.ModelSummon.priceOfDraws(scorePoolId, 1);
    com.tm('item', ViewGoodsItem).updateByRefId(price.refId, price.number);
    com.tm('btn_summon').enabled = DI.ModelMgr.ModelBag.checkGoodsEnough([price]);
    com.tm('btn_summon').setClick(this.draw, this);
  }

  private draw(): void {
    if ((DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0) < vipForScorePool) {
      DI.showTipFW('VIP等级不足');
      return;
    }
    // The panel needn't wait for the answer, because CmdSummonOnceReqMsg opens the hero's card
    // itself.
    this.unload();
    void DI.ModelMgr.ModelSummon.CmdSummonOnceReqMsg(scorePoolId);
  }
}
