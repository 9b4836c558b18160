/*
 * Fills the rows for ornaments and for their attributes on the upgrade pages. `growthOf` pairs
 * current effects with those after the upgrade, `showGrowth` draws such a pair, and `textOf` turns
 * one effect into text.
 */
import type { Decoration } from '#app/game/hero/ornaments/decoration';
import type { RefinedEffect } from '#app/game/hero/ornaments/ornament-effects';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ViewEquipItem } from '#app/widgets/goods/view-equip-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

/** Shows an ornament with its stars and its level in a row's `com_icon`. */
export function showOrnament(row: Component, { refId, decorationRef, data }: Decoration): void {
  const cell = row.tm('com_icon', ViewEquipItem);
  cell.updateByRefId(refId);
  cell.setStar(decorationRef.star);
  cell.setLevel(data.intensify);
}

type Effect = AttributeEffect & Partial<RefinedEffect>;
/**
 * Keyed by attribute type, which `growthOf` relies on when it looks up the counterpart.
 */
type Effects = Readonly<Record<number, Effect>>;

/** Current value of an attribute, and its value after the upgrade. */
interface Growth {
  now: Effect;
  next?: Effect;
}

/**
 * Keeps the attributes found on both sides: types 1 and 2 now, with just 2 in `next`, give a
 * single row. `undefined` on either side gives an empty list.
 */
export function growthOf(now: Effects = {}, next: Effects = {}): Growth[] {
  return Object.values(now).flatMap(effect =>
    next[effect.type] ? { now: effect, next: next[effect.type] } : [],
  );
}

export function showGrowth(_index: number, row: Component, { now, next }: Growth): void {
  const [before, after] = [textOf(now), next ? textOf(next) : ''];
  // Without `next` there is no change to mark, and the new text stays empty.
  const isOther = !!next && (next.incValue !== now.incValue || next.addValue !== now.addValue);
  row.tm('icon').icon = GameConsts.getAttrIcon(now.type);
  row.tm('lb_name').text = FW.G_W(GameConsts.getAttrName(now.type));
  row.tm('lb_value').text = before;
  row.tm('lb_new').text = after;
  row.setSelectedPage('提升', isOther && !!(next.incValue || next.addValue));
}

/** Adds the maximum to values that come from refining. */
function textOf(effect: Effect): string {
  // The maxima are renamed to the fields of an ordinary effect, so the limit is formatted like the
  // value. If both are missing or 0, the value stands alone.
  const { type, maxIncValue: incValue, maxAddValue: addValue } = effect;
  const value = GameConsts.getAttrValue(effect, 2, true);
  if (!incValue && !addValue) return value;
  const limit = GameConsts.getAttrValue({ type, incValue, addValue }, 2, true);
  return value + StringUtil.format(FW.G_W('(最大{0})'), limit);
}
