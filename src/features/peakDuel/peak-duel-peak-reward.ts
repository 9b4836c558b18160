/*
 * Lists all rows of the peak race's reward table, one rank range with its goods per row, without
 * asking the server.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { RankReward } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showRankRange } from '#app/widgets/players/show-rank';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Rewards for ranks in the peak race. */
export class PeakDuelPeakReward extends GamePanelProxy {
  override getUIClass = () => PanelPeakDuelPeakReward;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_巅峰奖励';
}

class PanelPeakDuelPeakReward extends GamePanel<PeakDuelPeakReward> {
  /**
   * init reads this table synchronously, so it must be loaded by then.
   */
  override readonly tables = ['peakDuelRankRewardRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    // Each row holds a list of its own for the goods, also named 'list'.
    list.initVirtualList(this, (_index, row: Component, tier: RankReward) => {
      showRankRange(row, tier, 'text_rank');
      showGoods(row.tm('list', List), tier.reward);
    });
    list.update(DI.Ref.RefMgrpeakDuelRankRewardRef.getRefAll());
  }
}
