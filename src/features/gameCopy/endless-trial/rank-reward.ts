/*
 * Shows what each band of ranks earns in the endless trial. It reads the bands from the reward
 * table once, on creation, and leaves the drawing to the shared ranking widget.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { showRankRewards } from '#app/widgets/players/ranking';

/** Tab with the rewards of each rank. */
export class GameCopyEndlessTrialRankReward extends GameTabProxy {
  override getUIClass = () => TabGameCopyEndlessTrialRankReward;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_排行奖励';
}

class TabGameCopyEndlessTrialRankReward extends GameTab<GameCopyEndlessTrialRankReward> {
  override readonly tables = ['endlessTrialRankRewardRef'] as const;

  override init(): void {
    const bands = DI.Ref.RefMgrendlessTrialRankRewardRef.getRefAll();
    // Renames the range columns to the min and max that the widget takes.
    showRankRewards(
      this.com,
      bands.map(({ rangeMin: min, rangeMax: max, reward }) => ({ min, max, reward })),
    );
  }
}
