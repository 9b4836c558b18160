/*
 * Lists the rewards of a war's ranks. The layer names its table in `tables`, and `init` passes all
 * rows of that table to a virtual list, which `showTier` draws row by row. Nothing is asked of the
 * server here.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RankReward } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showRank } from '#app/widgets/players/show-rank';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Rewards for the ranks of a war. */
export class GuildWarRewardPreview extends GameLayerProxy {
  override getUIClass = () => LayerGuildWarRewardPreview;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_战绩奖励';
}

class LayerGuildWarRewardPreview extends GameLayer<GuildWarRewardPreview> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildwarRankRewardRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, showTier);
    list.update(DI.Ref.RefMgrguildwarRankRewardRef.getRefAll());
  }
}

/** Only single ranks can have a medal. */
function showTier(_index: number, row: Component, { min, max, reward }: RankReward): void {
  // A row with min and max both 2 shows rank 2 and the text "2". A row from 4 to 10 passes -1 as
  // the rank and shows "4-10".
  if (min === max) showRank(row, max, 'text_rank', max <= 3 ? String(max) : `${min}-${max}`);
  else showRank(row, -1, 'text_rank', `${min}-${max}`);
  showGoods(row.tm('list', List), reward);
}
