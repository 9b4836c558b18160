import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';

const { rebirthStone } = Item;

/** How many stones the player has, and how many it takes. */
export function showStones(page: Component, cost: number): void {
  page.tm('text_money').text = BigNum.shortNumNew(DI.ModelMgr.ModelBag.getBagItemNum(rebirthStone));
  page.tm('text_lost').text = `${cost}`;
}

export function showWaysToStones(): void {
  DI.CtrlMgr.CtrlBag.showItemFrom(rebirthStone);
}

/** Whether the player can pay. If not, he reads so and sees where stones come from. */
export function checkStones(cost: number): boolean {
  if (DI.ModelMgr.ModelBag.getBagItemNum(rebirthStone) >= cost) return true;
  DI.showTipFW('轮回石不足!');
  showWaysToStones();
  return false;
}
