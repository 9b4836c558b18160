/*
 * Shows the price of a pass level and sends purchases of one or five levels to the server. The
 * price is read from a settings row once, when the layer is set up, and both buttons share one
 * purchase method. A purchase doesn't close the layer by itself, so the player can buy again.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import { Label } from '#platform/ui/label';
import { passLevel } from './pass-state';

/** Sells levels of the pass. */
export class CaptureCityBattlePassBuyLv extends GameLayerProxy {
  override getUIClass = () => LayerCaptureCityBattlePassBuyLv;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_攻城战令_购买等级';
  override getSortOrder = () => LayerOrder.OneLevel;
}

/** Last level of the pass. A purchase that reaches it shows no message. */
const lastLevel = 15;

class LayerCaptureCityBattlePassBuyLv extends GameLayer<CaptureCityBattlePassBuyLv> {
  override readonly tables = ['cityConfigRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    const { com } = this;
    const [{ refId, number }] = DI.Ref.setting('cityConfigRef', 'cityPointLevelConsume');
    DI.ModelMgr.ModelBag.setResIcon(com.tm('icon'), refId, false);
    com.tm('text_desc', Label).setVar('cost', number).flushVars();
    com.tm('btn_buy').setClick(() => this.buy(1));
    com.tm('btn_buy5').setClick(() => this.buy(5));
  }

  override enter(): void {
    this.listen(DI.Net, 'reconnectOK', this.unload);
  }

  private async buy(levels: number): Promise<void> {
    const { ModelCaptureCity } = DI.ModelMgr;
    const isBought = await this.askOnce(() => ModelCaptureCity.requestCityPointLevelBuy(levels));
    // The level is read after the answer has arrived. At a cached level of 14 the message appears,
    // at 15 it doesn't, and a falsy answer shows nothing either.
    if (isBought && passLevel() < lastLevel) DI.showTipFW('购买成功');
  }
}
