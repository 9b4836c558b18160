/*
 * Translates the amounts of a generic goods cell into `updateByRefId`, which takes the level
 * before the count and passes both on even if they are `undefined`.
 */
import { type Amounts, ViewItemBase } from '#app/widgets/goods/view-item-base';

/** A vice general, or his fragments. */
export class ViewFuJiangItem extends ViewItemBase {
  static readonly urls = ['ui://公用0组件/公用_副将图标', 'ui://公用0组件/公用_副将卡牌'];

  override fill(refId: number, { count, level }: Amounts): void {
    this.updateByRefId(refId, level, count);
  }

  updateByRefId(refId: number, level?: number, count?: number): void {
    this.showGoods(refId);
    this.setLevel(level);
    this.setCount(count);
  }
}
