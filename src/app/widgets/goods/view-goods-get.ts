import { ViewGoods } from './view-goods';

/** Goods that wait to be taken. */
export class ViewGoodsGet extends ViewGoods {
  static override readonly urls = ['ui://公用0组件/公共_道具_领取项'];

  /** Whether they can be taken already, or were. */
  setState(state: '不可领取' | '可领取' | '已领取'): void {
    this.setSelectedPage('状态', state);
    this.setGet(state === '已领取');
  }
}
