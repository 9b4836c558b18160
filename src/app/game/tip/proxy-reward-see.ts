import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import type { Goods } from '../../ref/row-shapes';
import { GameLayer, GameLayerProxy } from '../ui-base/game-layer';
import { loadGoods, showGoods } from './goods-cell';

export interface RewardSeeParams {
  tlCmdGoods: readonly Goods[];
  title?: string;
  desc?: string;
}

/** Shows what the player can win. */
export class ProxyRewardSee extends GameLayerProxy<RewardSeeParams> {
  static override __cname = 'ProxyRewardSee';

  override getUIClass() {
    return LayerRewardSee;
  }

  override getUrl() {
    return 'ui://奖励/组件_奖励预览';
  }

  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevelP;
  }
}

const goodsInLine = 4;
/** How many lines of goods are seen at once. */
const mostLines = 4;

class LayerRewardSee extends GameLayer<ProxyRewardSee> {
  static override __cname = 'LayerRewardSee';

  override async initAsync(params: RewardSeeParams): Promise<void> {
    await super.initAsync(params);
    await loadGoods(params.tlCmdGoods);
  }

  override init({ tlCmdGoods, title = FW.G_W('奖励预览'), desc = '' }: RewardSeeParams): void {
    this.com.tm('title').text = title;
    this.com.tm('text_desc').text = desc;
    this.com.tm('text_desc').visible = !!desc;
    const list = this.com.tm('list_goods', List);
    list.init(this, (_index, row, goods: Goods) => showGoods(row, goods));
    list.update(tlCmdGoods);
    list.fitContent(mostLines * goodsInLine);
  }
}
