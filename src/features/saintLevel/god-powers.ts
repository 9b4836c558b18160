import { DI } from '#app/controller/di';
import { settingsOf } from '#app/ref/settings';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

const setting = settingsOf('saintConfigRef');

/** Ids of the exchangeable powers, in display order. */
export function godPowers(): readonly number[] {
  return setting('saintChangeItemRefId');
}

/** Returns how much of one power is needed for 1 of another. */
export function exchangeRate(): number {
  return setting('saintScale');
}

/** Shows a power and how much of it the player has. Greyed out if that is less than `needed`. */
export function showGodPower(row: Component, refId: number, needed: number): void {
  const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
  row.tm('item', ViewGoods).updateByRefId(refId);
  row.tm('lb_name').text = FW.G_W(factsOf(refId).name);
  row.tm('lb_num').text = String(owned);
  row.setSelectedPage('noItem', owned < needed);
}
