import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';

const { rebirthStone } = Item;

/** Shows the owned and the needed number of rebirth stones. */
export function showStones(page: Component, cost: number): void {
  page.tm('text_money').text = BigNum.shortNumNew(DI.ModelMgr.ModelBag.getBagItemNum(rebirthStone));
  page.tm('text_lost').text = `${cost}`;
}

export function showWaysToStones(): void {
  DI.CtrlMgr.CtrlBag.showItemFrom(rebirthStone);
}

/** Returns whether the player has enough rebirth stones. If not, shows where to get some. */
export function checkStones(cost: number): boolean {
  if (DI.ModelMgr.ModelBag.getBagItemNum(rebirthStone) >= cost) return true;
  DI.showTipFW('轮回石不足!');
  showWaysToStones();
  return false;
}
