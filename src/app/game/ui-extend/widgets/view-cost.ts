import { BigNum } from '#libutil/big-num';
import { DI } from '../../../controller/di';
import { GameColor } from '../../enum/colours';
import { UIExtendUtil } from '../ui-extend-util';
import { ViewExtend } from '../view-extend';

/** What something costs: the goods, how many the player has and how many it takes. */
export class ViewCost extends ViewExtend {
  static readonly __cname = 'ViewCost';

  InitByRefId(refId: number): void {
    this.tm('icon').icon = DI.ModelMgr.ModelBag.getResIconById(refId);
  }

  UpdateNum(owned: number, needed: number): void {
    const words = `${BigNum.shortNum(owned)}/${BigNum.shortNum(needed)}`;
    UIExtendUtil.setText(this.tm('lb_num'), words, owned < needed ? GameColor.CostRed : GameColor.CostGreen);
  }
}
