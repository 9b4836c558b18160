/*
 * Draws the cell of a sky book item with its stars and count, whether the values come bundled
 * through `fill` or singly through `updateByRefId`.
 */
import { type Amounts, ViewItemBase } from '#app/widgets/goods/view-item-base';

export class ViewSkyBookItem extends ViewItemBase {
  static readonly urls = ['ui://公用0组件/公用_道具天书'];

  override fill(refId: number, { count, star }: Amounts): void {
    this.updateByRefId(refId, count, star);
  }

  updateByRefId(refId: number, count?: number, star?: number): void {
    this.showGoods(refId);
    this.setStar(star);
    this.setCount(count);
  }
}
