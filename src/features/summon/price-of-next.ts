import { DI } from '#app/controller/di';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';

/** Shows on a screen of results what the next draws cost, and what the player has for them. */
export function showPriceOfNext(com: Component, poolId: number, count: number): void {
  const { ModelBag, ModelSummon } = DI.ModelMgr;
  const { refId, number } = ModelSummon.priceOfDraws(poolId, count);
  ModelBag.setResIcon(com.tm('img_res'), refId, false);
  showNeed(com, ModelBag.getBagItemNum(refId), number);
}

export function showNeed(com: Component, owned: number, need: number): void {
  com.setSelectedPage('资源', owned >= need ? '0' : '1');
  com.tm('lb_need', Label).setVar('num', BigNum.shortNumNew(owned)).setVar('need', need).flushVars();
}
