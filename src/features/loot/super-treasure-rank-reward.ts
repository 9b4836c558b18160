/*
 * Shows the rewards of the ranking, one row for each band of ranks, together with the time left in
 * the cycle. The bands come straight from a table and are listed once in `init`, while the
 * countdown is started in `enter`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import type { RefRow } from '#app/ref/ref-rows';
import { medals, rankRangeText } from '#app/widgets/players/show-rank';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showCycle } from './show-cycle';

/** Rewards for the ranks of the best wheel's ranking. */
export class SuperTreasureRankReward extends GameLayerProxy {
  override getUIClass = () => LayerSuperTreasureRankReward;
  override getUrl = () => 'ui://夺宝/组件_超级夺宝_排行奖励';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSuperTreasureRankReward extends GameLayer<SuperTreasureRankReward> {
  /**
   * `init` lists the rows of `treasureRankRef`, and `showCycle` reads the length of a cycle from
   * `constantConfigRef`.
   */
  override readonly tables = ['treasureRankRef', 'constantConfigRef', ...goodsTables()] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showBand);
    list.update(DI.Ref.RefMgrtreasureRankRef.getRefAll());
  }

  override enter(): void {
    showCycle(this);
  }

  private showBand(_index: number, row: Component, band: RefRow<'treasureRankRef'>): void {
    const { min, max, reward } = band;
    // A medal page stands for one rank, so the band must cover exactly one. A band from 2 to 2
    // picks page '2' if that rank has a medal, but one from 2 to 3 gets '普通'.
    row.setSelectedPage('名次', min === max && min <= medals ? String(min) : '普通');
    row.tm('lb_rank').text = rankRangeText(band);
    DI.CtrlMgr.CtrlCommon.setRewardList(row.tm('list', List), reward);
  }
}
