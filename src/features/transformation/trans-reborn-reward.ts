/*
 * Shows the goods it is given in a scrolling list, each with its cell and its name. The layer only
 * displays them and asks the server for nothing.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Lists all refunded goods by name. */
export class TransRebornReward extends GameLayerProxy<readonly Goods[]> {
  override getUIClass = () => LayerTransRebornReward;
  override getUrl = () => 'ui://转生神坛/组件_转生神坛_重生神坛_预览';
}

class LayerTransRebornReward extends GameLayer<TransRebornReward> {
  override readonly closesForOthers = true;

  override init(goods: readonly Goods[]): void {
    const list = this.com.tm('list', List);
    // The list needs its row function before it gets the goods.
    list.initVirtualList(this, showNamed);
    list.update(goods);
  }
}

/**
 * The cell is filled from the goods themselves; their row in the bag's tables serves for the name.
 */
function showNamed(_index: number, item: Component, goods: Goods): void {
  const row = DI.ModelMgr.ModelBag.getRefByRefId(goods.refId);
  fillCell(item.tm('com_icon'), goods);
  if (row) item.tm('text_name').text = FW.G_W(row.name ?? '');
}
