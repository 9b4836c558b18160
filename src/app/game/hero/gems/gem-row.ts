import { UIExtendUtil } from '#app/base/ui-extend-util';
import type { RefRow } from '#app/ref/ref-rows';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { Utils } from '#app/utils/utils';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';

type Kind = RefRow<'gemstoneRef'>;

/** Shows the attribute of a gem. */
export function showGemEffect(row: Component, { extraEffect: [effect] }: Kind): void {
  row.tm('ld_icon').icon = GameConsts.getAttrIcon(effect.type);
  row.tm('lb_prop').text = `${FW.G_W(GameConsts.getAttrName(effect.type))}:`;
  row.tm('lb_value').text = GameConsts.getAttrValue(effect, 2, true);
}

/** Shows the name of a gem in its quality colour, or an empty text if there is none. */
export function showGemName(label: UIObject, kind: Kind | undefined): void {
  UIExtendUtil.setText(label, FW.G_W(kind?.name ?? ''), Utils.getItemColor(kind?.order ?? 1));
}
