import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { addTabsByPage } from '#app/widgets/choices/tabs-by-page';
import { LayerOrder } from '#framework/ui/layer-order';
import { GameCopyEndlessTrialRank } from './rank';
import { GameCopyEndlessTrialRankReward } from './rank-reward';

/** Ranking of the endless trial, with the rewards of each rank. */
export class GameCopyEndlessTrialRankMain extends GameLayerProxy {
  override getUIClass = () => LayerGameCopyEndlessTrialRankMain;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_排行';
  /** On the same layer as the trial's screen, which opens this one. */
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerGameCopyEndlessTrialRankMain extends GameLayer<GameCopyEndlessTrialRankMain> {
  override readonly closesForOthers = true;

  override init(): void {
    addTabsByPage(this, GameCopyEndlessTrialRank, GameCopyEndlessTrialRankReward);
  }
}
