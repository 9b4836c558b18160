import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RankingTab } from '#app/widgets/players/ranking';
import { FW } from '#framework/fw';

/** The page with the best, and the player's own place. */
export class GameCopyEndlessTrialRank extends GameTabProxy {
  override getUIClass = () => TabGameCopyEndlessTrialRank;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_排行榜';
}

class TabGameCopyEndlessTrialRank extends RankingTab<GameCopyEndlessTrialRank> {
  protected override ask = () => DI.ModelMgr.ModelGameCopyEndlessTrial.cmdGetTargetRankInfoReqMsg();
  protected override write = (waves: number) => waves + FW.G_W('波');
}
