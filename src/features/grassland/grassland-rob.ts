/*
 * Shows a ranking by number of raids in one tab and the prizes for it in the other. The ranking
 * tab asks the server, while the reward tab reads its prizes from a table and sends no request.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import { addTabsByPage } from '#app/widgets/choices/tabs-by-page';
import { RankingTab, showRankRewards } from '#app/widgets/players/ranking';
import { FW } from '#framework/fw';
import { raids } from './raids';

/** Weekly ranking by raids, which are victories in hidden valleys, and its rewards. */
export class GrasslandRob extends GameLayerProxy {
  override getUIClass = () => LayerGrasslandRob;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_乱入劫掠';
}

class LayerGrasslandRob extends GameLayer<GrasslandRob> {
  override readonly closesForOthers = true;

  override init(): void {
    addTabsByPage(this, GrasslandRankRob, GrasslandRankRobReward);
  }
}

class GrasslandRankRob extends GameTabProxy {
  override getUIClass = () => TabGrasslandRankRob;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_劫掠榜';
}

class TabGrasslandRankRob extends RankingTab<GrasslandRankRob> {
  /**
   * The two undefined arguments keep the places of parameters that aren't needed, so that the key
   * arrives as the fourth. Without the key this would be the same request as for the ranking by
   * stages.
   */
  protected override ask = () =>
    DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(
      CmdRankType.BattleHorseSteppe,
      undefined,
      undefined,
      raids,
    );
  /**
   * A score of 2 is written as "2次".
   */
  protected override write = (times: number) => times + FW.G_W('次');
}

class GrasslandRankRobReward extends GameTabProxy {
  override getUIClass = () => TabGrasslandRankRobReward;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_劫掠奖励';
}

class TabGrasslandRankRobReward extends GameTab<GrasslandRankRobReward> {
  override readonly tables = ['battleHorseConfigRef'] as const;

  override init(): void {
    // If the table has no such setting, the tab gets an empty list of prizes.
    const prizes = DI.Ref.findSetting('battleHorseConfigRef', 'raidReward') ?? [];
    showRankRewards(this.com, prizes);
  }
}
