/*
 * Shows the offer for the palace pass when entered, leaving display and purchase to
 * `showPassCard`, which is told by `palacePass` what to sell.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { showPassCard } from '#app/widgets/offers/show-pass-card';
import { LayerOrder } from '#framework/ui/layer-order';
import { palacePass } from './palace-pass';

/** Screen that sells the pass of the underground palace. */
export class StageMJSuper extends GameLayerProxy {
  override getUIClass = () => LayerStageMJSuper;
  override getUrl = () => 'ui://摸金校尉/组件_摸金校尉_通关奖励_试炼历程';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerStageMJSuper extends GameLayer<StageMJSuper> {
  /**
   * Has to include the table that `palacePass.offers` names, so change the two together.
   */
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_1201', 'taskRef_8'] as const;
  override readonly closesForOthers = true;

  override enter(): void {
    showPassCard(this, palacePass);
  }
}
