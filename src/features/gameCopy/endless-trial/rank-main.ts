import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { LayerOrder } from '#framework/ui/layer-order';
import { GameCopyEndlessTrialRank } from './rank';
import { GameCopyEndlessTrialRankReward } from './rank-reward';

/** Who went furthest in the endless trial, and what that is worth. */
export class GameCopyEndlessTrialRankMain extends GameLayerProxy {
  static override __cname = 'GameCopyEndlessTrialRankMain';

  override getUIClass = () => LayerGameCopyEndlessTrialRankMain;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_排行';
  /** The trial, which leads here, lies as high. */
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerGameCopyEndlessTrialRankMain extends GameLayer<GameCopyEndlessTrialRankMain> {
  static override __cname = 'LayerGameCopyEndlessTrialRankMain';

  override readonly closesForOthers = true;

  override init(): void {
    this.proxy.addTab(GameCopyEndlessTrialRank);
    this.proxy.addTab(GameCopyEndlessTrialRankReward);
    this.com.tmc('分页').onChanged(this.showTab, this);
    this.showTab();
  }

  private showTab(): void {
    if (this.com.tmc('分页').selectedPage === '排行榜') this.proxy.switchTab(GameCopyEndlessTrialRank);
    else this.proxy.switchTab(GameCopyEndlessTrialRankReward);
  }
}
