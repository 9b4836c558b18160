/*
 * Shows an item's icon and a coloured pair of owned and needed amounts. The two methods are
 * independent, so a caller needs both for a complete display.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';
import { GameColor } from '#app/enum/colours';
import { BigNum } from '#libutil/big-num';

/** A price with the amount that the player owns. */
export class ViewCost extends ViewExtend {
  static readonly urls = ['ui://武将副将/组件_武将副将_消耗道具'];

  static readonly __cname = 'ViewCost';

  InitByRefId(refId: number): void {
    this.tm('icon').icon = DI.ModelMgr.ModelBag.getResIconById(refId);
  }

  UpdateNum(owned: number, needed: number): void {
    const words = `${BigNum.shortNum(owned)}/${BigNum.shortNum(needed)}`;
    // Compares the raw numbers, not the shortened words: 5 of 5 is green, 4 of 5 is red.
    UIExtendUtil.setText(this.tm('lb_num'), words, owned < needed ? GameColor.CostRed : GameColor.CostGreen);
  }
}
