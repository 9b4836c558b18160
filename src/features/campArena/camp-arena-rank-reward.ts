/*
 * Lists the rewards of the contest that is currently on, one row per range of ranks. The kind of
 * contest picks one of two settings in sportsConfigRef, and each tier in it is drawn as a rank
 * range with its goods.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RankReward } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showRankRange } from '#app/widgets/players/show-rank';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ContestKind } from './schedule';

/** Rewards by rank. */
export class CampArenaRankReward extends GameLayerProxy {
  override getUIClass = () => LayerCampArenaRankReward;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_排行奖励';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerCampArenaRankReward extends GameLayer<CampArenaRankReward> {
  override readonly tables = ['sportsTypeRef', 'sportsConfigRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    const isSupreme = DI.ModelMgr.ModelCampArena.getCurRaceType() === ContestKind.supreme;
    // Every kind other than supreme falls back to kingReward.
    const key = isSupreme ? 'supremeReward' : 'kingReward';
    const tiers = DI.Ref.setting('sportsConfigRef', key);
    const list = this.com.tm('list', List);
    list.init(undefined, (_index, row: Component, tier: RankReward) => {
      showRankRange(row, tier, 'text_rank');
      showGoods(row.tm('list', List), tier.reward);
    });
    // Tiers keep the order they have in the setting, as nothing sorts them here.
    list.update(tiers);
  }
}
