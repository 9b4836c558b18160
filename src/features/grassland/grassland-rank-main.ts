/*
 * Shows a ranking whose scores are numbers of stages. The layer has a single tab, which it adds
 * and opens itself; the tab supplies the request and the wording of a score, and leaves the rest
 * to its base class.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import { RankingTab } from '#app/widgets/players/ranking';
import { FW } from '#framework/fw';

/** Ranking by completed stages. */
export class GrasslandRankMain extends GameLayerProxy {
  override getUIClass = () => LayerGrasslandRankMain;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_排行';
}

class LayerGrasslandRankMain extends GameLayer<GrasslandRankMain> {
  override readonly closesForOthers = true;

  override init(): void {
    this.proxy.addTab(GrasslandRank);
    this.proxy.switchTab(GrasslandRank);
  }
}

class GrasslandRank extends GameTabProxy {
  override getUIClass = () => TabGrasslandRank;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_排行榜';
}

class TabGrasslandRank extends RankingTab<GrasslandRank> {
  protected override ask = () =>
    DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(CmdRankType.BattleHorseSteppe);
  /**
   * A score of 5 is written as "5关".
   */
  protected override write = (stages: number) => stages + FW.G_W('关');
}
