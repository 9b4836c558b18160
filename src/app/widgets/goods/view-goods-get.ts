import { ViewGoods } from './view-goods';

/** Cell for goods that the player can claim. */
export class ViewGoodsGet extends ViewGoods {
  static override readonly urls = ['ui://公用0组件/公共_道具_领取项'];

  /** Shows whether the goods can be claimed or were claimed already. */
  setState(state: '不可领取' | '可领取' | '已领取'): void {
    this.setSelectedPage('状态', state);
    this.setGet(state === '已领取');
  }
}
