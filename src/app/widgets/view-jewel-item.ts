/*
 * Shows a bead either by its reference id, as unlocked and with an optional count, or from the
 * player's own data with its lock state.
 */
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import { ViewItemBase } from './view-item-base';

/** A precious bead. */
export class ViewJewelItem extends ViewItemBase {
  static readonly urls = ['ui://公用0组件/公用_道具宝珠'];

  static override readonly __cname = 'ViewJewelItem';

  updateByRefId(refId: number, count?: number): void {
    this.showGoods(refId);
    this.setSelectedPage('锁定', '否');
    this.setCount(count);
  }

  /** Shows a bead that the player owns. */
  updateByVO({ beadRefId, lock }: Pick<CmdPreciousBeadVO, 'beadRefId' | 'lock'>): void {
    this.updateByRefId(beadRefId);
    // Must follow `updateByRefId`, which resets the page to unlocked.
    this.setSelectedPage('锁定', !!lock);
  }
}
