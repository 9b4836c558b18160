/*
 * Fills the icon, title and value of a row for one effect of a piece of gear. `showAttribute`
 * first turns an attribute or a skill into the same three texts, so that the row is written in one
 * way for both; `showShortAttribute` writes attributes only, with their short names.
 */
import { DI } from '#app/controller/di';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

/** Shows what some gear raises and by how much, or the skill that it gives. */
export function showAttribute(row: Component, bonus: AttributeEffect | { skill: number }): void {
  // The key `skill` tells the two kinds of bonus apart, so an `AttributeEffect` must never have
  // one.
  const { icon, title, value } = 'skill' in bonus ? skillTexts(bonus.skill) : effectTexts(bonus);
  row.tm('ld_icon').icon = icon;
  row.tm('lb_title').text = title;
  row.tm('lb_value').text = value;
}

/** The same where there is little room: 伤害加成 is 增伤 there. */
export function showShortAttribute(row: Component, effect: AttributeEffect): void {
  // An attribute without a row in the table gets an empty name, and the title is just a colon.
  const name = DI.Ref.RefMgrattributeRef.getRef('refId', effect.type)?.simpleName ?? '';
  row.tm('ld_icon').icon = GameConsts.getAttrIcon(effect.type);
  row.tm('lb_title').text = `${FW.G_W(name)}:`;
  row.tm('lb_value').text = GameConsts.getAttrValue(effect, 2, true);
}

function effectTexts(effect: AttributeEffect) {
  return {
    icon: GameConsts.getAttrIcon(effect.type),
    title: `${FW.G_W(GameConsts.getAttrName(effect.type))}:`,
    value: GameConsts.getAttrValue(effect),
  };
}

/**
 * The value is empty because a skill has no amount. Setting it still matters: it clears the text
 * of an attribute that the row showed before.
 */
function skillTexts(id: number) {
  const { icon = '', name = '' } = DI.Ref.RefMgrskillRef.getRef('id', id) ?? {};
  return { icon: ResourceMgr.handlePath(icon), title: `${FW.G_W('技能')}: ${FW.G_W(name)}`, value: '' };
}
