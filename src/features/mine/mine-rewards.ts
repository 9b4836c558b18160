/*
 * Lists the picture, name and usual rewards of every mine level, straight from the reference table
 * and without a request to the server. It opens scrolled to the level that the caller passes in.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Yields of all mine levels. Opened with the level to scroll to. */
export class MineRewards extends GameLayerProxy<number> {
  override getUIClass = () => LayerMineRewards;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场_矿藏';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerMineRewards extends GameLayer<MineRewards> {
  override readonly tables = ['mineLevelRef'] as const;
  override readonly closesForOthers = true;

  override init(level: number): void {
    const list = this.com.tm('list', List);
    // The renderer must be set before update supplies the rows. As rows of a virtual list are
    // reused, showLevel sets every part that it shows.
    list.initVirtualList(this, this.showLevel);
    list.update(DI.Ref.RefMgrmineLevelRef.getRefAll());
    // Levels start at 1 and rows at 0, so level 3 scrolls to row 2. This relies on the table being
    // sorted by level without gaps.
    list.scrollToView(level - 1);
  }

  private showLevel(_index: number, row: Component, level: RefRow<'mineLevelRef'>): void {
    row.tm('img_mine').icon = ResourceMgr.handlePath(level.mineShowlv);
    row.tm('lb_name').text = FW.G_W(level.name);
    showGoods(row.tm('list_reward', List), level.tipsReward);
  }
}
