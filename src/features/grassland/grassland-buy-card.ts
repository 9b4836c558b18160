/*
 * Shows the offer of the paid grassland pass together with the player's progress. The proxy names
 * the layer, its layout and its order, and the layer fills its parts on entering, leaving the
 * offer itself to `showPassCard`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showPassCard } from '#app/widgets/offers/show-pass-card';
import { LayerOrder } from '#framework/ui/layer-order';
import { grasslandPass } from './grassland-pass';

/** Dialog that sells the guide (游牧指南), the paid pass of the grassland. */
export class GrasslandBuyCard extends GameLayerProxy {
  override getUIClass = () => LayerGrasslandBuyCard;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_游牧指南';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerGrasslandBuyCard extends GameLayer<GrasslandBuyCard> {
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_2401', 'taskRef_48'] as const;
  override readonly closesForOthers = true;

  override enter(): void {
    showPassCard(this, grasslandPass, { buy: '按钮_解锁', worth: '文本_价值元宝' });
    // Read once on entering, so the number doesn't follow progress made while the dialog is open.
    const stages = DI.ModelMgr.ModelStage.getGrasslandTotalPassStage();
    this.com.tm('文本_通关层数').text = String(stages);
  }
}
