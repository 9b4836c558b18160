/*
 * Fits the shared ranking tab to the endless trial by supplying two things: the request for the
 * ranking and the wording of a score.
 */
import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RankingTab } from '#app/widgets/players/ranking';
import { FW } from '#framework/fw';

/** Tab with the best players and the player's own rank. */
export class GameCopyEndlessTrialRank extends GameTabProxy {
  override getUIClass = () => TabGameCopyEndlessTrialRank;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_排行榜';
}

class TabGameCopyEndlessTrialRank extends RankingTab<GameCopyEndlessTrialRank> {
  protected override ask = () => DI.ModelMgr.ModelGameCopyEndlessTrial.cmdGetTargetRankInfoReqMsg();
  /**
   * A score of 20 becomes "20波".
   */
  protected override write = (waves: number) => waves + FW.G_W('波');
}
