import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import type { List } from '#platform/ui/list';

/** What the screens of many features do in the same way. */
export class CtrlCommon extends CtrlBehavior {
  declare static readonly instance: CtrlCommon;

  /** Shows goods in a list, one in each cell. A tap on one tells about it. */
  setRewardList(list: List, goods?: readonly Goods[]): void {
    showGoods(list, goods);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlCommon: CtrlCommon;
  }
}
