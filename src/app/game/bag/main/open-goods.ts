import { DI } from '#app/controller/di';
import { tapsOnGoods } from '#app/widgets/goods/goods-kinds';
import type { BagEntry } from './bag-entry';

/** Opens what tells about goods of the bag and what can be done with them. */
export function openGoods(entry: BagEntry): void {
  const { refId, count } = entry;
  const { open, tips = '普通道具' } = tapsOnGoods(refId);
  if (open) open(entry);
  else DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId, num: count }, tips);
}
