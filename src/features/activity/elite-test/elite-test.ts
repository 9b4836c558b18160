/*
 * Lists the rewards of a test from a local table, each with a text, an icon and its goods. The
 * list is filled once in `init`, since the rows depend on nothing but the table. There is no
 * button to claim and no request to the server.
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

/** Rewards for taking part in a test. They come by mail. */
export class ActivityShanCe extends GameLayerProxy {
  override getUIClass = () => LayerActivityShanCe;
  override getUrl = () => 'ui://精英测试/组件_精英测试';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerActivityShanCe extends GameLayer<ActivityShanCe> {
  /**
   * `init` reads this table directly, so it has to be named here.
   */
  override readonly tables = ['shanceRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    // Sets how a row is drawn before `update` hands over the rows.
    list.initVirtualList(this, this.showThanks);
    list.update(DI.Ref.RefMgrshanceRef.getRefAll());
  }

  private showThanks(_index: number, row: Component, { desc, icon, reward }: RefRow<'shanceRef'>): void {
    row.tm('text_desc').text = FW.G_W(desc);
    row.tm('icon').icon = ResourceMgr.handlePath(icon);
    showGoods(row.tm('list_item', List), reward);
  }
}
