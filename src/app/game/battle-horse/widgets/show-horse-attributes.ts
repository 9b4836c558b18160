/*
 * Fills a list with one row per attribute: icon, name, value and, if there is one, the change. The
 * row renderer is registered first and the data is handed over last. Values and changes share one
 * formatter, so both have the same unit.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { textColor } from '#app/enum/colours';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { HorseAttribute } from '../stable/horse-info';

/** Shows attributes in rows of `组件_战马_属性`, with gains and losses. */
export function showHorseAttributes(
  list: List,
  attributes: readonly (HorseAttribute & { added?: number })[],
): void {
  list.init(undefined, (_index, row: Component, { type, value, added = 0 }: (typeof attributes)[number]) => {
    row.tm('icon').icon = GameConsts.getAttrIcon(type);
    row.tm('文本_属性').text = `${FW.G_W(GameConsts.getAttrName(type))}:`;
    row.tm('文本_属性值').text = writeValue(type, value);
    // A change of 0 leaves the text empty. A loss brings its own minus sign, so only gains get a
    // prefix: 1500 becomes +1,500 and -20 stays -20.
    const words = added ? `${added > 0 ? '+' : ''}${writeValue(type, added)}` : '';
    UIExtendUtil.setText(row.tm('文本_属性增加值'), words, added < 0 ? textColor.Red : '');
  });
  list.update(attributes);
}

function writeValue(type: number, value: number): string {
  const isShare = GameConsts.isPercent(undefined, type);
  return isShare ? GameConsts.getAttrValue({ type, incValue: value }, 2, true) : value.toLocaleString('en');
}
