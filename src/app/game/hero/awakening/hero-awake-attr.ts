/*
 * Adds up what a hero's awakened stars give and lists the totals. The list's row renderer is set
 * in init, before enter starts following the hero; the followed hero's record then goes through
 * show, which computes the effects anew and updates the list.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { followHero } from '../gear/follow-hero';
import { summedEffects } from '../gear/gear-gain';
import { effectsOf } from './fate-stars';

/** Sum of all attributes from a hero's stars. */
export class HeroAwakeAttr extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroAwakeAttr;
  override getUrl = () => 'ui://武将/组件_武将_觉醒属性';
}

class LayerHeroAwakeAttr extends GameLayer<HeroAwakeAttr> {
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).init(this, (_index, row: Component, effect: AttributeEffect) => {
      row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
      row.tm('lb_name').text = FW.G_W(GameConsts.getAttrName(effect.type));
      row.tm('lb_value').text = `+${GameConsts.getAttrValue(effect, 2, true)}`;
    });
  }

  /**
   * The layer keeps no copy of the hero: show works from the record that followHero passes to it.
   */
  override enter(heroId: Int64): void {
    followHero(this, heroId, hero => this.show(hero));
  }

  private show({ monsterAwake }: CmdMonsterVO): void {
    const { stars } = DI.ModelMgr.ModelHeroAwake;
    // Star types count from 1, hence the minus 1. A star at level 2 with one additional attribute
    // adds two effects: effect[1] and the extra one.
    const effects = summedEffects(monsterAwake.flatMap(woken => effectsOf(stars[woken.type - 1], woken)));
    // A hero without awakened stars has no effects, which turns this page off.
    this.com.setSelectedPage('属性', !!effects.length);
    this.com.tm('list', List).update(effects);
  }
}
