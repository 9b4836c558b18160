import { DI } from '#app/controller/di';
import { tapsOnGoods } from '#app/widgets/goods/goods-kinds';

/** Leads to where some goods are used. Gives whether their tips can close: something else has taken their place. */
export function useGoods(refId: number, count: number): boolean {
  const { use } = tapsOnGoods(refId);
  if (use) return use(refId);
  const { goto } = DI.ModelMgr.ModelBag.getRefByRefId(refId) ?? {};
  if (goto) DI.ModelMgr.ModelTask.openFuncByJumpId(goto);
  else DI.CtrlMgr.CtrlBag.showPanelItemUse({ refId, number: count });
  return !!goto;
}
