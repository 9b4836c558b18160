/*
 * A popup, opened with a skin's id, that shows a row for each star of the skin and marks the one
 * the player has reached. `init` reads that star first, since the rows compare themselves with it,
 * and `showSkinAttributes` fills the list nested in a row.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showSkinAttributes } from './show-skin-attributes';

/** Lists the attributes of a skin by star. */
export class HeroSkinAttr extends GameLayerProxy<number> {
  override getUIClass = () => LayerHeroSkinAttr;
  override getUrl = () => 'ui://武将皮肤/组件_武将_皮肤_加成';
}

class LayerHeroSkinAttr extends GameLayer<HeroSkinAttr> {
  override readonly closesForOthers = true;

  override init(skinId: number): void {
    const star = DI.ModelMgr.ModelHero.getSkinLevel(skinId);
    const list = this.com.tm('list', List);
    list.init(this, (_index, row: Component, { level, effect, onEffect }: RefRow<'skinLevelRef'>) => {
      row.setSelectedPage('星星', String(level));
      // A skin that the player doesn't own has no star yet, so no row is marked.
      row.setSelectedPage('当前', level === star);
      // Joins what owning the skin gives with what wearing it adds.
      showSkinAttributes(row.tm('list_attr', List), [...effect, ...onEffect]);
    });
    list.update(DI.Ref.RefMgrskinLevelRef.getTlRef('refId', skinId));
  }
}
