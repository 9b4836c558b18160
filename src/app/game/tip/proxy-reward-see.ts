/*
 * Shows a list of goods in a popup with a title and an optional description. The caller passes
 * everything as parameters: `initAsync` requests the facts of all the goods, and `init` fills the
 * texts and the list, with `showGoods` drawing each cell.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { Goods } from '#app/ref/row-shapes';
import { loadFacts } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';

interface RewardSeeParams {
  tlCmdGoods: readonly Goods[];
  title?: string;
  desc?: string;
}

/** Popup with a preview of possible rewards. */
export class ProxyRewardSee extends GameLayerProxy<RewardSeeParams> {
  override getUIClass = () => LayerRewardSee;
  override getUrl = () => 'ui://奖励/组件_奖励预览';
  override getSortOrder = () => LayerOrder.EjectLevelP;
}

class LayerRewardSee extends GameLayer<ProxyRewardSee> {
  override async initAsync(params: RewardSeeParams): Promise<void> {
    await super.initAsync(params);
    // The facts load in parallel, and a single failure makes `initAsync` reject.
    await Promise.all(params.tlCmdGoods.map(({ refId }) => loadFacts(refId)));
  }

  override init({ tlCmdGoods, title = FW.G_W('奖励预览'), desc = '' }: RewardSeeParams): void {
    this.com.tm('title').text = title;
    this.com.tm('text_desc').text = desc;
    // Without a description, or with an empty one, the text field is hidden.
    this.com.tm('text_desc').visible = !!desc;
    const list = this.com.tm('list_goods', List);
    list.of(ViewGoods).init(this, this.showGoods);
    list.update(tlCmdGoods);
  }

  private showGoods(_index: number, cell: ViewGoods, goods: Goods): void {
    cell.updateByCmdGoods(goods);
    cell.showTips = true;
  }
}
