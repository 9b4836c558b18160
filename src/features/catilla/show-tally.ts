/*
 * Fills UI components that the caller passes in with a tally's icon, name and attributes. Both
 * attribute lists work alike: `init` sets how a row is drawn, then `update` hands over the rows.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { attributeText } from '#app/game/hero/gear/gear-gain';
import type { CmdCatillaRefineItem } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { Utils } from '#app/utils/utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/** Shows a tally with its level, and its name in the colour of its quality. */
export function showTally(com: Component, refId: number, intensify: number): void {
  const { name, quality } = factsOf(refId);
  com.tm('com_icon', ViewGoods).updateByRefId(refId, 0, 0, intensify);
  UIExtendUtil.setText(com.tm('lb_name'), FW.G_W(name), Utils.getItemColor(quality));
}

export function showBaseAttributes(list: List, effects: readonly AttributeEffect[]): void {
  list.init(undefined, (_index, row: Component, effect: AttributeEffect) => {
    row.tm('img_logo').icon = GameConsts.getAttrIcon(effect.type);
    row.tm('lb_name').text = attributeText(effect);
  });
  list.update(effects);
}

/** Shows the random attributes of a tally. Locked ones show the level that unlocks them. */
export function showRandomAttributes(
  list: List,
  places: number,
  attributes: readonly CmdCatillaRefineItem[] = [],
): void {
  // `attribute` is `undefined` for a place that has no attribute yet, which decides the row's page
  // and which of its texts are filled.
  list.init(undefined, (index, row: Component, attribute: CmdCatillaRefineItem | undefined) => {
    row.setSelectedPage('类型', attribute ? '已解锁' : '未解锁');
    if (attribute) {
      row.tm('icon').icon = GameConsts.getAttrIcon(attribute.refId);
      row.tm('lb_pro').text = attributeText({ type: attribute.refId, incValue: attribute.value });
      return;
    }
    // Places count from 1 in the settings but rows from 0, so the first row asks for place 1. A
    // place without an entry there gives level 0.
    const level = DI.ModelMgr.ModelCatilla.getUnlockIntensityLv(index + 1);
    row.tm('lb_unlock').text = FW.G_W('随机属性') + (index + 1);
    row.tm('lb_unlock_condition').text = StringUtil.format(FW.G_W('（强化+{0}解锁）'), level);
  });
  // Makes one row per place, whatever the length of `attributes`: with 3 places and 1 attribute,
  // the rows are that attribute and two `undefined`. Attributes beyond `places` are dropped.
  list.update(Array.from({ length: places }, (_, place) => attributes[place]));
}
