import { DI } from '#app/controller/di';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { attributeGain } from '../gear/gear-gain';

/**
 * Lists the attributes of a vice general at a level.
 *
 * @param showsNext - whether to show the gains of the next level
 */
export function showGains(list: List, refId: number, level: number, showsNext: boolean): void {
  const { ModelAssistantMonster } = DI.ModelMgr;
  const next = showsNext ? ModelAssistantMonster.getProps(refId, level + 1) : [];
  list.init(undefined, (index, row: Component, effect: AttributeEffect) => {
    row.tm('ld_icon').icon = GameConsts.getAttrIcon(effect.type);
    row.tm('lb_name').text = FW.G_W(GameConsts.getAttrName(effect.type));
    row.tm('lb_value').text = GameConsts.getAttrValue(effect, 2, true);
    const later = next[index];
    row.tm('lb_add').text = later ? `+${GameConsts.getAttrValue(attributeGain(effect, later), 2, true)}` : '';
  });
  list.update(ModelAssistantMonster.getProps(refId, level));
}

/** Shows the skill of a vice general at a level, or how to get one. */
export function showSkill(label: UIObject, refId: number, level: number): void {
  const description = DI.ModelMgr.ModelAssistantMonster.getSkillDesc(refId, level);
  label.text = FW.G_W(description || '只有橙色品质的副将3级以上时才有技能效果');
}
