import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import type { List } from '#platform/ui/list';

/** Helpers that many screens share. */
export class CtrlCommon extends CtrlBehavior {
  declare static readonly instance: CtrlCommon;

  /** Shows goods in a list. A tap on one opens its tips. */
  setRewardList(list: List, goods?: readonly Goods[]): void {
    showGoods(list, goods);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlCommon: CtrlCommon;
  }
}
