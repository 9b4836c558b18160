/*
 * Fills two kinds of lists for the sky book's screens: costs compared with what the bag holds, and
 * attributes with icon, name and value. Both functions first give the list its cell renderer and
 * then pass it the data, so they can be called again on the same list with new rows.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { GameColor } from '#app/enum/colours';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/game-consts';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/** Lists what a step takes, each as "20/320". A tap tells about the goods. */
export function showCosts(list: List, costs: readonly Goods[]): void {
  const { ModelBag } = DI.ModelMgr;
  list.init(
    undefined,
    (_index, cell: Component, { refId, number }: Goods) => {
      // Counted when the cell is drawn, so a change in the bag shows only after the list is
      // updated again. Owning exactly the required number counts as enough and is green.
      const owned = ModelBag.getBagItemNum(refId);
      const words = `${BigNum.shortNumNew(owned)}/${BigNum.shortNumNew(number)}`;
      cell.tm('icon').icon = ModelBag.getResIconById(refId);
      UIExtendUtil.setText(
        cell.tm('lb_cost'),
        words,
        owned < number ? GameColor.CostRed : GameColor.CostGreen,
      );
    },
    (_index, _cell, { refId: resId }: Goods) => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId }, '简略'),
  );
  list.update(costs);
}

/** Lists attributes with their values. Some have a name of their own. */
export function showAttributes(list: List, effects: readonly (AttributeEffect & { name?: string })[]): void {
  list.init(undefined, (_index, row: Component, effect: AttributeEffect & { name?: string }) => {
    row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
    // A name given with the effect wins over the general name of its attribute type.
    row.tm('lb_name').text = FW.G_W(effect.name ?? GameConsts.getAttrName(effect.type));
    row.tm('lb_num').text = GameConsts.getAttrValue(effect, 2, true);
  });
  list.update(effects);
}
