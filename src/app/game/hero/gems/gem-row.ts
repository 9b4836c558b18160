import { UIExtendUtil } from '#app/base/ui-extend-util';
import type { RefRow } from '#app/ref/ref-rows';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { Utils } from '#app/utils/utils';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';

type Kind = RefRow<'gemstoneRef'>;

/** Shows what a kind of gem gives. */
export function showGemEffect(row: Component, { extraEffect: [effect] }: Kind): void {
  row.tm('ld_icon').icon = GameConsts.getAttrIcon(effect.type);
  row.tm('lb_prop').text = `${FW.G_W(GameConsts.getAttrName(effect.type))}:`;
  row.tm('lb_value').text = GameConsts.getAttrValue(effect, 2, true);
}

/** Writes its name in the colour of its quality; nothing without a kind. */
export function showGemName(label: UIObject, kind: Kind | undefined): void {
  UIExtendUtil.setText(label, FW.G_W(kind?.name ?? ''), Utils.getItemColor(kind?.order ?? 1));
}
