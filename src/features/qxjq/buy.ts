/*
 * Shows the goods and price of the season's offer and starts its purchase. The panel never marks
 * the pass as bought by itself. A payment message makes the model load the pass again, and the
 * event that follows leads to checkUnlocked, which closes the panel and shows the goods.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showGoods } from '#app/widgets/goods/show-goods';
import { priceText } from '#app/widgets/offers/price';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';

/** `key` in `rechargeRef`. */
const kind = 'RiseOfHero';

/** Sells the premium rewards of the pass. */
export class QXJQBuy extends GamePanelProxy {
  override getUIClass = () => PanelQXJQBuy;
  override getUrl = () => 'ui://群雄崛起/组件_群雄崛起_购买王侯';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class PanelQXJQBuy extends GamePanel<QXJQBuy> {
  override readonly tables = ['payChannelRef', 'rechargeTypeRef_1701'] as const;

  override enter(): void {
    const { com, offer } = this;
    const { ModelQXJQ } = DI.ModelMgr;
    this.listen(DI.DIEvent, DIEventType.QXJQ_UPAE_INFO, this.checkUnlocked);
    // The payment message is only a cue to ask: unlock changes with the answer to this request.
    this.listen(DI.Net, 'CmdPayBC', () => void ModelQXJQ.reqRiseOfHeroInfo());
    showGoods(com.tm('list', List), offer?.reward);
    com.tm('btn_buy').text = priceText(offer?.goodsId);
    com.tm('btn_buy').setClick(this.buy, this);
  }

  /**
   * Looked up at each use, so it follows the season in the model. With no offer for the season the
   * id is -1, and the callers have to cope with a missing row.
   */
  private get offer() {
    return DI.Ref.RefMgrrechargeTypeRef_1701.getRef('refId', DI.ModelMgr.ModelQXJQ.rechargeTypeId);
  }

  private buy(): void {
    const { ModelQXJQ, ModelRechargeFund } = DI.ModelMgr;
    // Does nothing when there is no offer or the premium rewards are already unlocked, so they
    // cannot be ordered again from here.
    if (this.offer && !ModelQXJQ.cmdData?.unlock) ModelRechargeFund.cmdBuy(kind, this.offer);
  }

  /** Closes after the purchase. More news can arrive before the panel has closed. */
  private checkUnlocked(): void {
    if (!this.proxy.isLoad || !DI.ModelMgr.ModelQXJQ.cmdData?.unlock) return;
    DI.CtrlMgr.CtrlQXJQ!.unLoadBuyPanel();
    DI.CtrlMgr.CtrlTip.showRewardGet(this.offer?.reward);
  }
}
