import { type Amounts, ViewItemBase } from './view-item-base';

/** Cell for goods without a cell of their own. */
export class ViewGoodsItem extends ViewItemBase {
  static readonly urls = ['ui://公用0组件/公用_道具图标'];

  override fill(refId: number, { count }: Amounts): void {
    this.updateByRefId(refId, count);
  }

  updateByRefId(refId: number, count?: number): void {
    this.showGoods(refId);
    this.setCount(count);
  }
}
