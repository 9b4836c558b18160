/*
 * Draws a precious bead in a goods cell, either by the id of its kind with an optional count, or
 * from a bead that the player owns.
 */
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import { type Amounts, ViewItemBase } from '#app/widgets/goods/view-item-base';

/** Cell for a precious bead. */
export class ViewJewelItem extends ViewItemBase {
  static readonly urls = ['ui://公用0组件/公用_道具宝珠'];

  override fill(refId: number, { count }: Amounts): void {
    this.updateByRefId(refId, count);
  }

  updateByRefId(refId: number, count?: number): void {
    this.showGoods(refId);
    this.setSelectedPage('锁定', '否');
    this.setSelectedPage('极品', '否');
    this.setCount(count);
  }

  /** Shows a bead that the player owns. */
  override updateByVO({
    beadRefId,
    lock,
    excellent,
  }: Pick<CmdPreciousBeadVO, 'beadRefId' | 'lock' | 'excellent'>): void {
    // Has to run first: it sets both pages below to 否, which would wipe out the marks.
    this.updateByRefId(beadRefId);
    this.setSelectedPage('锁定', !!lock);
    this.setSelectedPage('极品', !!excellent);
  }
}
