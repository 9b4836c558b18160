/*
 * Sets how a row of the given list is drawn and then fills it, in that order, so that the first
 * update already finds the renderer.
 */
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/** Lists attributes with their values. An effect's `name` replaces the attribute's. */
export function showAttributes(list: List, effects: readonly (AttributeEffect & { name?: string })[]): void {
  list.init(undefined, (_index, row: Component, effect: AttributeEffect & { name?: string }) => {
    row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
    // Either name goes through `FW.G_W`, so callers pass a raw name in an effect, not one already
    // converted.
    row.tm('lb_name').text = FW.G_W(effect.name ?? GameConsts.getAttrName(effect.type));
    row.tm('lb_num').text = GameConsts.getAttrValue(effect, 2, true);
  });
  list.update(effects);
}
