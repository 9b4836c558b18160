/*
 * Defines the two cards that sell a tower pass. In each pair the proxy names the UI and its layer,
 * and the layer hands its pass to showPassCard on entering. The pairs differ only in the UI, the
 * tables and the pass.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { showPassCard } from '#app/widgets/offers/show-pass-card';
import { LayerOrder } from '#framework/ui/layer-order';
import { climbPass, trialPass } from './passes';

/** Sells the pass of the climb tower. */
export class TowerCard extends GameLayerProxy {
  override getUIClass = () => LayerTowerCard;
  override getUrl = () => 'ui://试炼塔/组件_试练塔_解锁通天战令';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerTowerCard extends GameLayer<TowerCard> {
  /**
   * Includes the table that climbPass names in its offers, so a change there has to be repeated
   * here.
   */
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_1301', 'taskRef_22'] as const;
  override readonly closesForOthers = true;

  override enter(): void {
    showPassCard(this, climbPass);
  }
}

/** Sells the pass of the trial tower. */
export class TowerCardS extends GameLayerProxy {
  override getUIClass = () => LayerTowerCardS;
  override getUrl = () => 'ui://试炼塔/组件_试练塔_解锁通天战令2';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerTowerCardS extends GameLayer<TowerCardS> {
  /**
   * Matches the offers of trialPass in the same way.
   */
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_1401', 'taskRef_24'] as const;
  override readonly closesForOthers = true;

  override enter(): void {
    showPassCard(this, trialPass);
  }
}
