/*
 * Shows the goods a chest holds, with an optional text. The opener passes in everything, so the
 * screen is filled once in `init` and requests nothing, and its button closes it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { List } from '#platform/ui/list';

interface RewardPreview {
  desc?: string;
  rewards: { tlCmdGoods: readonly Goods[] };
}

/** Preview of a chest that can't be opened yet. */
export class GameCopyExpeditionReward extends GameLayerProxy<RewardPreview> {
  override getUIClass = () => LayerGameCopyExpeditionReward;
  override getUrl = () => 'ui://战役/组件_战役_千里单骑_宝箱奖励';
}

class LayerGameCopyExpeditionReward extends GameLayer<GameCopyExpeditionReward> {
  override init({ desc = '', rewards }: RewardPreview): void {
    // Without a `desc` the label is emptied, so no text from the layout stays.
    this.com.tm('lb_desc').text = desc;
    showGoods(this.com.tm('list_reward', List), rewards.tlCmdGoods);
    this.com.tm('btn_ok').setClick(this.unload, this);
  }
}
