import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { tapsOnGoods } from './goods-kinds';

/** The goods in a cell that was tapped. */
export interface ShownGoods {
  refId: number;
  /** Which piece it is, where the server has told. */
  uniqueId?: Int64;
  star: number;
  count: number;
  /** Whether the player sees the count. */
  isCounted: boolean;
}

/** Opens what tells about some goods: their own screen, or the tips that all others share. */
export function showGoodsDetails(goods: ShownGoods): void {
  const { refId, count, isCounted } = goods;
  const { tell } = tapsOnGoods(refId);
  if (tell) {
    tell(goods);
  } else {
    DI.CtrlMgr.CtrlBag.showItmeTipsByState(
      isCounted ? { resId: refId, num: count } : { resId: refId },
      '简略',
    );
  }
}
