/*
 * Draws a war horse through the goods icon it extends, with both fill and updateByVo ending in
 * updateByRefId.
 */
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { type Amounts, ViewItemBase } from '#app/widgets/goods/view-item-base';

/** Icon of a war horse. */
export class ViewBattleHorseHeadItem extends ViewItemBase {
  static readonly urls = ['ui://公用0组件/公用_战马图标'];

  override fill(refId: number, { count, level }: Amounts): void {
    this.updateByRefId(refId, count, level);
  }

  updateByRefId(refId: number, count?: number, level?: number): void {
    this.showGoods(refId);
    this.setLevel(level);
    this.setCount(count);
  }

  /**
   * Passes no count, since a record stands for a single horse. Level and refId are enough, so a
   * full record isn't required.
   */
  updateByVo({ refId, level }: Pick<CmdBattleHorseVO, 'refId' | 'level'>): void {
    this.updateByRefId(refId, undefined, level);
  }
}
