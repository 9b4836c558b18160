/*
 * Looks up the amount and icon of the item in `jiuZhouBiRef`.
 */
import { DI } from '#app/controller/di';

/** The player's number of chips. */
export function chipCount(): number {
  // A missing record counts as 0.
  return DI.CacheMgr.getCmdSundriesVO(DI.ModelMgr.ModelArenaJiuZhou.jiuZhouBiRef?.refId ?? 0)?.number ?? 0;
}

export function chipIcon(): string {
  const { ModelArenaJiuZhou, ModelBag } = DI.ModelMgr;
  return ModelBag.getResIconById(ModelArenaJiuZhou.jiuZhouBiRef?.refId ?? 0);
}
