/*
 * Shows a war horse by its id, with an optional level and count. A horse that the player owns
 * takes the same path, with its own level and no count.
 */
import type { CmdBattleHorseVO } from '../../../generated/messages';
import { ViewItemBase } from './view-item-base';

/** A war horse. */
export class ViewBattleHorseHeadItem extends ViewItemBase {
  static override readonly __cname: string = 'ViewBattleHorseHeadItem';

  updateByRefId(refId: number, count?: number, level?: number): void {
    this.showGoods(refId);
    this.setLevel(level);
    this.setCount(count);
  }

  /** Shows a horse that the player owns. */
  updateByVo({ refId, level }: Pick<CmdBattleHorseVO, 'refId' | 'level'>): void {
    this.updateByRefId(refId, undefined, level);
  }
}
