/*
 * Fills a row's icon, title and value from an attribute bonus or a skill. `showAttribute` first
 * turns either input into the same three texts and then writes them, while `showShortAttribute`
 * writes the row directly with the name from the attribute table. Both expect the row to have
 * `ld_icon`, `lb_title` and `lb_value`.
 */
import { DI } from '#app/controller/di';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

/** Shows an attribute bonus or a skill in a row: icon, name and value. */
export function showAttribute(row: Component, bonus: AttributeEffect | { skill: number }): void {
  // Skills are recognized by the presence of the key `skill`, so an attribute effect must not have
  // a field of that name.
  const { icon, title, value } = 'skill' in bonus ? skillTexts(bonus.skill) : effectTexts(bonus);
  row.tm('ld_icon').icon = icon;
  row.tm('lb_title').text = title;
  row.tm('lb_value').text = value;
}

/** Shows an attribute bonus with the attribute's short name: 增伤 for 伤害加成. */
export function showShortAttribute(row: Component, effect: AttributeEffect): void {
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
 * An unknown id gives an empty icon and name instead of an error. The empty value clears an amount
 * that the row may have shown before.
 */
function skillTexts(id: number) {
  const { icon = '', name = '' } = DI.Ref.RefMgrskillRef.getRef('id', id) ?? {};
  return { icon: ResourceMgr.handlePath(icon), title: `${FW.G_W('技能')}: ${FW.G_W(name)}`, value: '' };
}
