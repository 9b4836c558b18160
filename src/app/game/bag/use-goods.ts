import { DI } from '#app/controller/di';
import { tapsOnGoods } from '#app/widgets/goods/goods-kinds';

/** Opens the screen where goods are used, or the popup to use them. Returns whether the tips can close. */
export function useGoods(refId: number, count: number): boolean {
  const { use } = tapsOnGoods(refId);
  if (use) return use(refId);
  const { goto } = DI.ModelMgr.ModelBag.getRefByRefId(refId) ?? {};
  if (goto) DI.ModelMgr.ModelTask.openFuncByJumpId(goto);
  else DI.CtrlMgr.CtrlBag.showPanelItemUse({ refId, number: count });
  return !!goto;
}
