import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { tapsOnGoods } from './goods-kinds';

/** Goods in a cell that was tapped. */
export interface ShownGoods {
  refId: number;
  /** Unique id of the piece, if known. */
  uniqueId?: Int64;
  star: number;
  count: number;
  /** Whether the cell shows the count. */
  isCounted: boolean;
}

/** Opens the details of goods: a screen for their kind, or the common tips. */
export function showGoodsDetails(goods: ShownGoods): void {
  const { refId, count, isCounted } = goods;
  const { showDetails } = tapsOnGoods(refId);
  if (showDetails) {
    showDetails(goods);
  } else {
    DI.CtrlMgr.CtrlBag.showItmeTipsByState(
      isCounted ? { resId: refId, num: count } : { resId: refId },
      '简略',
    );
  }
}
