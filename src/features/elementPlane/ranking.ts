import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RankingTab, showPrizes } from '#app/widgets/ranking';
import { FW } from '#framework/fw';

/** Who went deepest into the ruins, and what that is worth. */
export class ElementPlaneRankMain extends GameLayerProxy {
  static override __cname = 'ElementPlaneRankMain';

  override getUIClass = () => LayerElementPlaneRankMain;
  override getUrl = () => 'ui://神魔遗址/组件_神魔遗址_奖励预览_排行榜主界面';
}

class LayerElementPlaneRankMain extends GameLayer<ElementPlaneRankMain> {
  static override __cname = 'LayerElementPlaneRankMain';

  override readonly closesForOthers = true;

  override init(): void {
    this.proxy.addTab(ElementPlaneRank);
    this.proxy.addTab(ElementPlaneRankPreview);
    this.com.tmc('分页').onChanged(this.showTab, this);
    this.showTab();
  }

  private showTab(): void {
    const isRanking = this.com.tmc('分页').selectedPage === '排行榜';
    this.proxy.switchTab(isRanking ? ElementPlaneRank : ElementPlaneRankPreview);
  }
}

class ElementPlaneRank extends GameTabProxy {
  static override __cname = 'ElementPlaneRank';

  override getUIClass = () => TabElementPlaneRank;
  override getUrl = () => 'ui://神魔遗址/组件_神魔遗址_排行榜';
}

class TabElementPlaneRank extends RankingTab<ElementPlaneRank> {
  static override __cname = 'TabElementPlaneRank';

  protected override ask = () => DI.ModelMgr.ModelElementPlane.cmdGetTargetRankInfoReqMsg();
  protected override write = (stages: number) => stages + FW.G_W('关');
}

class ElementPlaneRankPreview extends GameTabProxy {
  static override __cname = 'ElementPlaneRankPreview';

  override getUIClass = () => TabElementPlaneRankPreview;
  override getUrl = () => 'ui://神魔遗址/组件_神魔遗址_排行奖励';
}

class TabElementPlaneRankPreview extends GameTab<ElementPlaneRankPreview> {
  static override __cname = 'TabElementPlaneRankPreview';

  override readonly tables = ['elementPlaneRankRef'] as const;

  override init(): void {
    showPrizes(this.com, DI.Ref.RefMgrelementPlaneRankRef.getRefAll());
  }
}
