/*
 * Shows two tabs, the ranking and its rewards. Each tab has a proxy that names its class and its
 * layout. The ranking tab leaves the display to RankingTab and supplies only the request and the
 * wording of a score; the reward tab draws rows of a reference table and requests nothing itself.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import { addTabsByPage } from '#app/widgets/choices/tabs-by-page';
import { RankingTab, showRankRewards } from '#app/widgets/players/ranking';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

/** Ranking by beaten stages, and its rewards. */
export class XuZhouRankMain extends GameLayerProxy {
  override getUIClass = () => LayerXuZhouRankMain;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_排行';
}

class LayerXuZhouRankMain extends GameLayer<XuZhouRankMain> {
  override readonly closesForOthers = true;

  override init(): void {
    addTabsByPage(this, XuzhouRank, XuzhouRankPreview);
  }
}

class XuzhouRank extends GameTabProxy {
  override getUIClass = () => TabXuzhouRank;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_排行榜';
}

class TabXuzhouRank extends RankingTab<XuzhouRank> {
  protected override ask = () => DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(CmdRankType.XuzhouBattle);
  /**
   * G_W gets the text with its placeholder, and the number is filled in afterwards, so one text
   * serves all scores: 12 replaces {0}.
   */
  protected override write = (stages: number) => StringUtil.format(FW.G_W('{0}座据点'), stages);
}

class XuzhouRankPreview extends GameTabProxy {
  override getUIClass = () => TabXuzhouRankPreview;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_排行奖励';
}

class TabXuzhouRankPreview extends GameTab<XuzhouRankPreview> {
  /**
   * init reads all rows of this table at once.
   */
  override readonly tables = ['xuzhouBattleRankRef'] as const;

  override init(): void {
    showRankRewards(this.com, DI.Ref.RefMgrxuzhouBattleRankRef.getRefAll());
  }
}
