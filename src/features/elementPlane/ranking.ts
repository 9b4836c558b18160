/*
 * Shows the ranking and its rewards as two tabs of one layer. The main layer only adds the tabs;
 * each tab then gets its own data, the ranks from the server through the model and the rewards
 * from a local table.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { addTabsByPage } from '#app/widgets/choices/tabs-by-page';
import { RankingTab, showRankRewards } from '#app/widgets/players/ranking';
import { FW } from '#framework/fw';

/** Ranking of the ruins, with the rewards of each rank. */
export class ElementPlaneRankMain extends GameLayerProxy {
  override getUIClass = () => LayerElementPlaneRankMain;
  override getUrl = () => 'ui://神魔遗址/组件_神魔遗址_奖励预览_排行榜主界面';
}

class LayerElementPlaneRankMain extends GameLayer<ElementPlaneRankMain> {
  override readonly closesForOthers = true;

  override init(): void {
    addTabsByPage(this, ElementPlaneRank, ElementPlaneRankPreview);
  }
}

class ElementPlaneRank extends GameTabProxy {
  override getUIClass = () => TabElementPlaneRank;
  override getUrl = () => 'ui://神魔遗址/组件_神魔遗址_排行榜';
}

class TabElementPlaneRank extends RankingTab<ElementPlaneRank> {
  /**
   * The model asks for at most 50 ranks and sorts them by score, highest first.
   */
  protected override ask = () => DI.ModelMgr.ModelElementPlane.cmdGetTargetRankInfoReqMsg();
  /**
   * The score is the number of cleared stages, so 12 is written as '12关'.
   */
  protected override write = (stages: number) => stages + FW.G_W('关');
}

class ElementPlaneRankPreview extends GameTabProxy {
  override getUIClass = () => TabElementPlaneRankPreview;
  override getUrl = () => 'ui://神魔遗址/组件_神魔遗址_排行奖励';
}

class TabElementPlaneRankPreview extends GameTab<ElementPlaneRankPreview> {
  override readonly tables = ['elementPlaneRankRef'] as const;

  override init(): void {
    // Passes on each row of the table, in the table's order.
    showRankRewards(this.com, DI.Ref.RefMgrelementPlaneRankRef.getRefAll());
  }
}
