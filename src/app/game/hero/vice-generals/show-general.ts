import { DI } from '#app/controller/di';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { attributeGain } from '../gear/gear-gain';

/** Lists what a vice general gives his hero at a level and, if wanted, how much more the next one adds. */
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

/** Says what he can do at a level or, as long as that is nothing, who learns something. */
export function showSkill(label: UIObject, refId: number, level: number): void {
  const description = DI.ModelMgr.ModelAssistantMonster.getSkillDesc(refId, level);
  label.text = FW.G_W(description || '只有橙色品质的副将3级以上时才有技能效果');
}
