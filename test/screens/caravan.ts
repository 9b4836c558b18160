import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

interface CaravanParams {
  goods: readonly { name: string; count: string; quality: string }[];
  price: number;
  owned: number;
  /** Sends the request. Returns whether the server accepted it. */
  buy(count: number): Promise<boolean>;
}

/**
 * A dialog. Its design is a `dialog`, which dims the background, centres the window, and closes on its button and on
 * taps beside it.
 *
 * The goods here are samples. Real ones use `showGoods`, which fills a list of `ui://公用0组件/公用_道具_all`.
 */
export class Caravan extends GameLayerProxy<CaravanParams> {
  override getUIClass = () => LayerCaravan;
  override getUrl = () => 'ui://示例/组件_商队补给';
}

class LayerCaravan extends GameLayer<Caravan> {
  private count = 1;

  override init({ goods, owned }: CaravanParams): void {
    const list = this.com.tm('list_goods', List);
    list.init(this, this.showGoods);
    list.update(goods);
    this.com.tm('text_owned').text = `持有 ${owned.toLocaleString('en')}`;
    this.com.tm('btn_less').setClick(() => this.setCount(this.count - 1));
    this.com.tm('btn_more').setClick(() => this.setCount(this.count + 1));
    this.com.tm('btn_later').setClick(this.unload, this);
    this.com.tm('btn_buy').setClick(this.buy, this);
    this.setCount(1);
  }

  private showGoods(_index: number, row: Component, goods: CaravanParams['goods'][number]): void {
    row.tm('text_name').text = goods.name;
    row.tm('com_cell.icon').icon = `道具_${goods.name}`;
    row.tm('com_cell.text_count').text = goods.count;
    row.setSelectedPage('品质', goods.quality);
  }

  private setCount(count: number): void {
    const { price, owned } = this.proxy.initParams;
    this.count = Math.max(Math.min(count, Math.floor(owned / price)), 1);
    this.com.tm('text_count').text = `${this.count}`;
    this.com.tm('text_price').text = `${this.count * price}`;
  }

  private async buy(): Promise<void> {
    if (await this.askOnce(() => this.proxy.initParams.buy(this.count))) this.unload();
  }
}
