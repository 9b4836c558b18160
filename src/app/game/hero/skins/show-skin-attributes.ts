/*
 * Draws a skin's attributes as rows of a list and pairs them by type with those of the next star.
 */
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import { attributeGain } from '../gear/gear-gain';

/** Lists the attributes of a skin, with the gains of the next star if there is one. */
export function showSkinAttributes(
  list: List,
  now: readonly AttributeEffect[] = [],
  next: readonly AttributeEffect[] = [],
): void {
  // Set up again on each call, because the renderer holds on to `next`; an older one would show
  // the gains of another star.
  list.init(undefined, (_index, row: Component, effect: AttributeEffect) => {
    const { type } = effect;
    // Matches by type, not by position, as the two stars may list attributes in a different order.
    // Types found only in `next` get no row.
    const later = next.findLast(other => other.type === type);
    row.tm('icon').icon = GameConsts.getAttrIcon(type);
    row.tm('文本_属性').text =
      `${FW.G_W(GameConsts.getAttrName(type))}:${GameConsts.getAttrValue(effect, 2, true)}`;
    row.tm('文本_值').text = later
      ? `+${GameConsts.getAttrValue(attributeGain(effect, later), 2, true)}`
      : '';
  });
  list.update(now);
}
