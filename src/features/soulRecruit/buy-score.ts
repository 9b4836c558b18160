/*
 * Lets the player choose an amount of points, shows its cost and sends the purchase. The amount
 * lives in one `AmountSetter`; the shown cost and the check before payment both compute the price
 * from it, so they agree. The layer closes once the model reports success.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { canPay } from '#app/game/hero/gear/gear-cost';
import { AmountSetter } from '#app/widgets/choices/amount-setter';
import { showCost } from '#app/widgets/trade/show-cost';
import { LayerOrder } from '#framework/ui/layer-order';

/** Sells points. Opened with the maximum amount. */
export class SoulRecruitBuyScore extends GameLayerProxy<number> {
  override getUIClass = () => LayerSoulRecruitBuyScore;
  override getUrl = () => 'ui://魂将招募/组件_魂将招募_购买积分';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSoulRecruitBuyScore extends GameLayer<SoulRecruitBuyScore> {
  override readonly closesForOthers = true;

  private amount!: AmountSetter;

  override init(most: number): void {
    this.amount = new AmountSetter(this.com, () => this.showPrice());
    this.amount.begin(most);
    this.com.tm('btn_buy').setClick(this.buy, this);
  }

  /**
   * One point's cost from the settings times the chosen amount: at 10 diamonds a point, 120 points
   * cost 1200. Without that setting it is 0 of goods 0.
   */
  private get price() {
    const { refId = 0, number = 0 } = DI.ModelMgr.ModelSoulRecruit.priceOf('pointCost') ?? {};
    return { refId, number: number * this.amount.amount };
  }

  private showPrice(): void {
    showCost(this.com.tm('icon'), this.com.tm('lb_cost'), this.price);
  }

  private async buy(): Promise<void> {
    if (!canPay([this.price])) return;
    const { ModelSoulRecruit } = DI.ModelMgr;
    const isBought = await ModelSoulRecruit.reqSummonBuyPoint(ModelSoulRecruit.actId, this.amount.amount);
    // A refused purchase leaves the layer open with the chosen amount.
    if (isBought) this.unload();
  }
}
