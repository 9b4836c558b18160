/*
 * Looks up, adds up and displays the attributes that bound heroes give. The bond screens pass
 * slots and heroes to `effectsOf`, and hand the resulting effects to `showBondEffects`, with
 * `sumOfBonds` in between where several slots count together.
 */
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { BondRow } from './bond-rules';

/** Returns the attributes from a hero who is bound in a slot. */
export function effectsOf(
  { type }: BondRow,
  { star }: Pick<CmdMonsterVO, 'star'>,
): readonly AttributeEffect[] {
  // The stars are those of the bound hero, not of the slot's owner. Without a matching row the
  // bond gives nothing.
  return DI.Ref.RefMgrmonsterFetterStarRef.getRef(['star', 'type'], star, type)?.effect ?? [];
}

/** Sums up effects. Absolute and percentage values of the same attribute stay separate. */
export function sumOfBonds(effects: readonly AttributeEffect[]): AttributeEffect[] {
  const sums: Required<AttributeEffect>[] = [];
  for (const { type, addValue = 0, incValue = 0 } of effects) {
    // An entry matches only if both have the same kind of value. After 10 percent of an attribute,
    // an absolute 200 of it finds no match and starts a second entry.
    const sum = sums.find(
      other => other.type === type && ((other.incValue && incValue) || (other.addValue && addValue)),
    );
    if (sum) {
      sum.addValue += addValue;
      sum.incValue += incValue;
    } else {
      // Pushes a new object, so the additions above never change the rows of the reference table.
      sums.push({ type, addValue, incValue });
    }
  }
  return sums;
}

export function showBondEffects(list: List, effects: readonly AttributeEffect[]): void {
  list.init(undefined, (_index, row: Component, effect: AttributeEffect) => {
    row.setSelectedPage('背景', '是');
    row.tm('ld_icon').icon = GameConsts.getAttrIcon(effect.type);
    row.tm('lb_name').text = `${FW.G_W(GameConsts.getAttrName(effect.type))}: `;
    row.tm('lb_value').text = `+${GameConsts.getAttrValue(effect, 2, true)}`;
  });
  list.update(effects);
}
