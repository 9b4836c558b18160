import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { addTabsByPage } from '#app/widgets/choices/tabs-by-page';
import { LayerOrder } from '#framework/ui/layer-order';
import { GameCopyEndlessTrialRank } from './rank';
import { GameCopyEndlessTrialRankReward } from './rank-reward';

/** Who went furthest in the endless trial, and what that is worth. */
export class GameCopyEndlessTrialRankMain extends GameLayerProxy {
  override getUIClass = () => LayerGameCopyEndlessTrialRankMain;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_排行';
  /** The trial, which leads here, lies as high. */
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerGameCopyEndlessTrialRankMain extends GameLayer<GameCopyEndlessTrialRankMain> {
  override readonly closesForOthers = true;

  override init(): void {
    addTabsByPage(this, GameCopyEndlessTrialRank, GameCopyEndlessTrialRankReward);
  }
}
