/*
 * Fills a list row with the icon, name and value of one attribute; the saint screens pass it to
 * their lists as the row renderer.
 */
import type { AttributeSum } from '#app/utils/attributes/attribute-sums';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

export function showBonus(_index: number, row: Component, gift: AttributeSum): void {
  row.tm('ld_icon').icon = GameConsts.getAttrIcon(gift.type);
  row.tm('lb_name').text = `${FW.G_W(GameConsts.getAttrName(gift.type))}:`;
  // Both forms round down: an `addValue` of 1250 shows as 12%, an `incValue` of 37.9 as 37.
  row.tm('lb_value').text = GameConsts.isPercent(gift, gift.type)
    ? `${Math.floor(gift.addValue / 100)}%`
    : String(Math.floor(gift.incValue));
}
