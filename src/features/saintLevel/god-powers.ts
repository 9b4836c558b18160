import { DI } from '#app/controller/di';
import { settingsOf } from '#app/ref/settings';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

const setting = settingsOf('saintConfigRef');

/** The powers that can be made out of each other, in the order in which they are shown. */
export function godPowers(): readonly number[] {
  return setting('saintChangeItemRefId');
}

/** How much of one power makes one of another. */
export function exchangeRate(): number {
  return setting('saintScale');
}

/** Shows a power in a row with how much of it the player has. What is too little to make another is pale. */
export function showGodPower(row: Component, refId: number, needed: number): void {
  const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
  row.tm('item', ViewGoods).updateByRefId(refId);
  row.tm('lb_name').text = FW.G_W(factsOf(refId).name);
  row.tm('lb_num').text = String(owned);
  row.setSelectedPage('noItem', owned < needed);
}
