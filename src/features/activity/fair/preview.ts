/*
 * Window that shows goods and a line of text, both handed in by the caller, so it looks up nothing
 * about the treat itself.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { showGoods } from '#app/widgets/goods/show-goods';
import { List } from '#platform/ui/list';
import type { RewardPreview } from './fair';

/** Lists the possible contents of a treat. */
export abstract class FairPreview extends GameLayerProxy<RewardPreview> {
  override getUIClass = () => LayerFairPreview;
}

class LayerFairPreview extends GameLayer<FairPreview> {
  override readonly closesForOthers = true;

  override init({ tlReward, tips = '' }: RewardPreview): void {
    // The label is written even when the caller gives no `tips`.
    this.com.tm('text_tips').text = tips;
    showGoods(this.com.tm('list_item', List), tlReward);
  }
}
