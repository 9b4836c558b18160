/*
 * Fills a list with a hero's attributes, one row each. The caller decides through concrete where
 * the values come from: the ready map of the MonsterVO or a calculation for a fixed set of
 * attributes. Both give the same kind of record, so showAttribute draws them alike.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { fightValueAttributes } from '#app/utils/attributes/fight-power-property';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type MonsterBasicAttrVO, type MonsterVO, panelAttribute } from '../monster-vo';

interface HeroDetailsAttributeParams {
  monsterVo: MonsterVO;
  /** Whether the hero belongs to a player. Otherwise his attributes are calculated here. */
  concrete: boolean;
}

/** Lists all attributes of a hero. */
export class HeroDetailsAttribute extends GameLayerProxy<HeroDetailsAttributeParams> {
  override getUIClass = () => LayerHeroDetailsAttribute;
  override getUrl = () => 'ui://武将/组件_属性详情';
}

class LayerHeroDetailsAttribute extends GameLayer<HeroDetailsAttribute> {
  override init({ monsterVo, concrete }: HeroDetailsAttributeParams): void {
    const list = this.com.tm('list', List);
    // The row callback has to be in place before update fills the list.
    list.init(this, this.showAttribute);
    list.update(concrete ? [...monsterVo.prosDic.values()] : attributesOf(monsterVo));
  }

  private showAttribute(_index: number, row: Component, { name, icon, value }: MonsterBasicAttrVO): void {
    row.tm('icon').icon = icon;
    row.tm('lb_name').text = name;
    // Separates thousands, so 12345 is shown as 12,345.
    row.tm('lb_value').text = value.toLocaleString('en');
    // Dims attributes with the value 0.
    row.alpha = Number.parseFloat(String(value)) ? 1 : 0.6;
  }
}

/**
 * Keeps the order of fightValueAttributes, including those that come out as 0.
 */
function attributesOf(hero: MonsterVO): MonsterBasicAttrVO[] {
  return fightValueAttributes.map(refId => panelAttribute({ refId, value: hero.getBaseProByType(refId) }));
}
