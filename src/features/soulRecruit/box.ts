/*
 * Shows the goods passed in at opening as a plain list, with a button that closes the popup. It
 * only displays them and sends no request, so claiming a chest has to happen elsewhere.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';

/** Preview of a chest's goods. */
export class SoulRecruitBox extends GameLayerProxy<readonly Goods[]> {
  override getUIClass = () => LayerSoulRecruitBox;
  override getUrl = () => 'ui://魂将招募/组件_魂将招募_宝箱';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSoulRecruitBox extends GameLayer<SoulRecruitBox> {
  override readonly closesForOthers = true;

  override init(reward: readonly Goods[]): void {
    showGoods(this.com.tm('list', List), reward);
    this.com.tm('btn_sure').setClick(this.unload, this);
  }
}
