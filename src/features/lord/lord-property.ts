/*
 * Adds up the attributes of all worn pieces and lists base and special ones in separate blocks.
 * Everything is computed once in `init`, and no listener redraws it while the panel is open.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { summedEffects } from '#app/game/hero/gear/gear-gain';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Total attributes of the lord's gear. */
export class LordProperty extends GamePanelProxy {
  override getUIClass = () => PanelLordProperty;
  override getUrl = () => 'ui://城主府/组件_城主府_属性总览';
}

class PanelLordProperty extends GamePanel<LordProperty> {
  override readonly tables = ['compomentRef', 'attributeRef'] as const;

  override init(): void {
    const { ModelLord } = DI.ModelMgr;
    const worn = ModelLord.getEquipList().filter(({ on }) => on);
    this.com.setSelectedPage('有无', worn.length > 0);
    // The method is passed without its object, which works only as long as it doesn't use `this`.
    show(this.com.tm('pro_base', Component), '基础属性', worn.flatMap(ModelLord.getBaseProps));
    show(this.com.tm('pro_spe', Component), '特殊属性', worn.flatMap(ModelLord.getSpecialProps));
  }
}

function show(block: Component, title: string, effects: readonly AttributeEffect[]): void {
  const list = block.tm('list_prop', List);
  block.tm('title').text = FW.G_W(title);
  list.init(undefined, (_index, row: Component, effect: AttributeEffect) => {
    row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
    row.tm('title').text =
      `${FW.G_W(GameConsts.getAttrName(effect.type))}: ${GameConsts.getAttrValue(effect)}`;
  });
  // Each piece has been summed on its own already. This second pass joins the pieces, so a type
  // found on two of them takes one row.
  list.update(GameConsts.mergeAttrsToList(summedEffects(effects)));
}
