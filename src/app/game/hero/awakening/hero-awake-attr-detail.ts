/*
 * Shows which additional attributes a star can get and how strong they are at each brightness. The
 * layer is opened with the star's number, fills the names and chances in its header, then draws a
 * row for each possible attribute. The content comes from settings and not from a hero, so it is
 * filled once in init.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type AwakeningStar, extraOf } from './fate-stars';
import { showBrightness } from './show-extra';

/** Possible additional attributes of a star at each brightness, with their chances. */
export class HeroAwakeAttrDetail extends GameLayerProxy<number> {
  override getUIClass = () => LayerHeroAwakeAttrDetail;
  override getUrl = () => 'ui://武将/组件_武将_觉醒属性详情';
}

class LayerHeroAwakeAttrDetail extends GameLayer<HeroAwakeAttrDetail> {
  override readonly closesForOthers = true;

  override init(): void {
    const { com, star } = this;
    const { brightnesses } = DI.ModelMgr.ModelHeroAwake;
    com.tm('lb_name').text = FW.G_W(star.name);
    // Entries count from 0, components and brightnesses from 1: entry 0 fills lb_bright1 and
    // lb_chance1.
    for (const [at, { chance }] of brightnesses.entries()) {
      showBrightness(com.tm(`lb_bright${at + 1}`), at + 1);
      com.tm(`lb_chance${at + 1}`).text = StringUtil.format('{0}%', chance);
    }
    const list = com.tm('list', List);
    list.init(this, this.showAttribute);
    list.update(star.extra);
  }

  /**
   * The parameter counts from 1, so star 3 is stars[2]. A number outside the settings gives
   * undefined, which init can't handle.
   */
  private get star(): AwakeningStar {
    return DI.ModelMgr.ModelHeroAwake.stars[this.proxy.initParams - 1];
  }

  private showAttribute(_index: number, row: Component, { type }: AttributeEffect): void {
    row.tm('icon').icon = GameConsts.getAttrIcon(type);
    row.tm('lb_attr').text = FW.G_W(GameConsts.getAttrName(type));
    // The row holds the attribute at its lowest brightness. A base value of 5 therefore shows as
    // 5, 10 and 15 at the first three.
    for (const at of DI.ModelMgr.ModelHeroAwake.brightnesses.keys()) {
      row.tm(`lb_value${at + 1}`).text = GameConsts.getAttrValue(extraOf(this.star, type, at + 1), 2, true);
    }
  }
}
