/*
 * Fills an equipment cell from an id and amounts. `fill` picks the path: graded kinds take their
 * quality from the amounts, others take their stars from the equipment table.
 */
import { DI } from '#app/controller/di';
import { aboutGoods } from './goods-kinds';
import { type Amounts, ViewItemBase } from './view-item-base';

/** Cell for equipment with its stars, and for hero badges. */
export class ViewEquipItem extends ViewItemBase {
  static readonly urls = ['ui://公用0组件/公用_装备图标'];

  override fill(refId: number, { count = 0, star = 1, level = 1 }: Amounts): void {
    if (aboutGoods(refId).isGraded) this.updateBadgeByRefId(refId, level, count, star);
    else this.updateByRefId(refId, count);
  }

  updateByRefId(refId: number, count?: number): void {
    this.showGoods(refId);
    // Uses the row's stars, so a `star` given to `fill` has no effect here.
    this.setStar(DI.Ref.RefMgrequipmentRef.getRef('refId', refId)?.star);
    this.setCount(count);
  }

  /** @param grade - the badge's quality, from 1 for white */
  updateBadgeByRefId(refId: number, level: number, count: number, grade: number): void {
    this.showGoods(refId);
    this.setSelectedPage('徽章', '是');
    this.setQuality(grade);
    this.setLevel(level);
    this.setCount(count);
  }
}
