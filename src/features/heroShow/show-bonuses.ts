import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Shows the bonuses of a skin at a level: those that need the skin to be worn, and those that always apply. */
export function showBonuses(com: Component, row: RefRow<'skinLevelRef'> | undefined): void {
  showList(com, 'list_prop_1', row?.onEffect);
  showList(com, 'list_prop_2', row?.effect);
}

function showList(com: Component, name: string, effects: readonly AttributeEffect[] | undefined): void {
  const list = com.tm2(name, List);
  list.initVirtualList(undefined, (_index, row: Component, effect: AttributeEffect) => {
    row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
    row.tm('lb_name').text = FW.G_W(GameConsts.getAttrName(effect.type));
    row.tm('lb_value').text = GameConsts.getAttrValue(effect);
  });
  list.update(effects);
}
