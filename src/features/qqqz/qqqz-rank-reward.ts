/*
 * Lists the reward of each band of ranks next to the player's own rank, drawn once when the panel
 * opens.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import { showRankRewards } from '#app/widgets/players/ranking';
import { rankText } from '#app/widgets/players/show-rank';

/** Rewards for ranks, paid when the hunt ends. */
export class QQQZRankReward extends GamePanelProxy {
  override getUIClass = () => PanelQQQZRankReward;
  override getUrl = () => 'ui://七擒七纵/组件_七擒七纵_排名奖励';
}

class PanelQQQZRankReward extends GamePanel<QQQZRankReward> {
  override init(): void {
    // Reads the ranking answer that the model already keeps and sends no request of its own.
    // Without an answer the rank is taken as 0, which rankText turns into words.
    const { myRank = 0 } = DI.ModelMgr.ModelRank.getCmdGetTargetRankInfoRspMsg(CmdRankType.QiQinQiZong) ?? {};
    const bands = DI.Ref.RefMgrqiQinQiZongRankRewardRef.getRefAll();
    showRankRewards(
      this.com,
      bands.map(({ rangeMin: min, rangeMax: max, reward }) => ({ min, max, reward })),
    );
    this.com.tm('lb_my_rank').text = rankText(myRank);
  }
}
