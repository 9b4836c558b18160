/*
 * Fills chips with an item's icon and the amount the player owns, and opens a brief tip on a tap.
 * The list version collects the item ids and leaves each chip to `showHallResource`, which also
 * serves single chips.
 */
import { DI } from '#app/controller/di';
import { countTo } from '#app/widgets/count-to';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import { sagePool } from './sage-camps';

const secondsToCount = 0.3;

/** Shows how many summon vouchers and coins of the hall the player has. */
export function showHallResources(list: List): void {
  // The pool of camp 1 supplies the items for the whole hall. A row without `point` adds nothing.
  const { callVoucher, point = [] } = sagePool(1);
  list.init(undefined, (_index, chip: Component, refId: number) => showHallResource(chip, refId));
  list.update([...callVoucher, ...point].map(({ refId }) => refId));
}

export function showHallResource(chip: Component, refId: number): void {
  const { ModelBag } = DI.ModelMgr;
  const owned = ModelBag.getBagItemNum(refId);
  ModelBag.setResIcon(chip.tm('icon'), refId, false);
  countTo(chip.tm('lb_num'), owned, secondsToCount);
  // The tip shows the amount read when the chip was last filled, so a chip must be filled again
  // after a change.
  chip.setClick(() => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId, num: owned }, '简略'));
}
