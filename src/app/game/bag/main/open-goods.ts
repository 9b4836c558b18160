import { DI } from '#app/controller/di';
import { tapsOnGoods } from '#app/widgets/goods/goods-kinds';
import type { BagEntry } from './bag-entry';

/** Opens the details or tips of goods in the bag. */
export function openGoods(entry: BagEntry): void {
  const { refId, count } = entry;
  const { open, tips = '普通道具' } = tapsOnGoods(refId);
  if (open) open(entry);
  else DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId, num: count }, tips);
}
