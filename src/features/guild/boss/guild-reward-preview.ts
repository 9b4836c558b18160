import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { medals } from '#app/widgets/players/show-rank';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Rewards of the damage ranking of a boss. Opens with the `refId` of a `guildBossRef` row. */
export class GuildRewardPreview extends GameLayerProxy<number> {
  override getUIClass = () => LayerGuildRewardPreview;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟敌将_排名奖励';
}

class LayerGuildRewardPreview extends GameLayer<GuildRewardPreview> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildBossRewardRef'] as const;

  override init(bossId: number): void {
    const ranges = DI.Ref.RefMgrguildBossRewardRef.getRefAll().filter(row => row.bossId === bossId);
    const list = this.com.tm('list', List);
    list.init(undefined, showRange);
    list.update(ranges.sort((one, other) => one.refId - other.refId));
  }
}

/** The last rank of a range decides how the row looks. */
function showRange(_index: number, row: Component, { rank, reward }: RefRow<'guildBossRewardRef'>): void {
  const [first, last] = rank.split(',').map(Number);
  row.setSelectedIndex('排名', last <= medals ? last - 1 : medals);
  row.tm('lb_rank').text = `${first}-${last}`;
  showGoods(row.tm('list', List), reward);
}
