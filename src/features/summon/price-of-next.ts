/*
 * Compares what the player owns with the price of the next draws and writes both into a component.
 * The price comes from ModelSummon and the owned amount from ModelBag.
 */
import { DI } from '#app/controller/di';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';

/** Shows the price of the next draws and what the player owns. */
export function showPriceOfNext(com: Component, poolId: number, count: number): void {
  const { ModelBag, ModelSummon } = DI.ModelMgr;
  const { refId, number } = ModelSummon.priceOfDraws(poolId, count);
  ModelBag.setResIcon(com.tm('img_res'), refId, false);
  showNeed(com, ModelBag.getBagItemNum(refId), number);
}

export function showNeed(com: Component, owned: number, need: number): void {
  // Owning exactly the needed amount still counts as enough.
  com.setSelectedPage('资源', owned >= need ? '0' : '1');
  com.tm('lb_need', Label).setVar('num', BigNum.shortNumNew(owned)).setVar('need', need).flushVars();
}
