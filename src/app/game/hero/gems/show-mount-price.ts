/*
 * Writes costs into numbered widgets of a panel, in one of three ways. The "first" mode has cells
 * of its own with "lock" in their names, while the other two modes share the "unlock" widgets, so
 * a later call replaces what an earlier one wrote there.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { showNeed } from '../gear/gear-cost';

/**
 * Shows the costs of a level of the gem mount.
 *
 * @param level - "first" shows the costs of unlocking the mount, "none" only the player's goods
 */
export function showMountPrice(
  com: Component,
  costs: readonly Goods[],
  level: 'first' | 'next' | 'none',
): void {
  // The widgets are numbered from 1, so the cost at index 0 goes to `lb_lock_num1` or
  // `lb_unlock_num1`. Widgets beyond the end of the list are left as they are.
  for (const [at, cost] of costs.entries()) {
    if (level === 'first') {
      showFirst(com, at + 1, cost);
    } else if (level === 'next') {
      const [picture, label] = ['ld', 'lb'].map(kind => com.tm(`${kind}_unlock_num${at + 1}`));
      showNeed(picture, label, cost, textColor.Green);
    } else {
      showOwned(com, at + 1, cost);
    }
  }
}

/**
 * The colour depends on the full numbers, not the shortened ones: 99 owned of 100 is red, 100 of
 * 100 is green.
 */
function showFirst(com: Component, at: number, { refId, number }: Goods): void {
  const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
  const cell = com.tm(`com_lock_num${at}`, ViewGoodsItem);
  cell.updateByRefId(refId);
  cell.showTips = true;
  const words = `${BigNum.shortNumNew(owned)}/${BigNum.shortNumNew(number)}`;
  UIExtendUtil.setText(com.tm(`lb_lock_num${at}`), words, owned < number ? textColor.Red : textColor.Green);
}

/**
 * Ignores the amount of the cost and uses it only to tell which goods to show.
 */
function showOwned(com: Component, at: number, { refId }: Goods): void {
  const { ModelBag } = DI.ModelMgr;
  com.tm(`ld_unlock_num${at}`).icon = ModelBag.getResIconById(refId);
  const owned = BigNum.shortNumNew(ModelBag.getBagItemNum(refId));
  UIExtendUtil.setText(com.tm(`lb_unlock_num${at}`), owned, textColor.white);
}
