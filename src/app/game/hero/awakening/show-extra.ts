import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { ItemNameColorType } from '#app/enum/colours';
import type { CmdMonsterAwake } from '#app/generated/messages';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { type AwakeningStar, extraOf } from './fate-stars';

/** An additional attribute of a star with its brightness. */
export interface Extra {
  attribute?: number;
  brightness?: number;
}

const colours = Object.values(ItemNameColorType);

export function extraAt({ extraEffect, starType }: CmdMonsterAwake, place: number): Extra {
  return { attribute: extraEffect[place], brightness: starType[place] };
}

/** Shows an additional attribute in a cell with `icon`, `lb_attr`, `lb_value` and `lb_bright`. */
export function showExtra(
  cell: Component,
  star: AwakeningStar,
  { attribute = 0, brightness = 0 }: Extra,
): void {
  cell.tm('icon').icon = GameConsts.getAttrIcon(attribute);
  cell.tm('lb_attr').text = FW.G_W(GameConsts.getAttrName(attribute));
  cell.tm('lb_value').text = `+${GameConsts.getAttrValue(extraOf(star, attribute, brightness), 2, true)}`;
  showBrightness(cell.tm('lb_bright'), brightness);
}

/** Shows the name of a brightness in its quality colour. */
export function showBrightness(label: UIObject, brightness: number): void {
  const { name = '' } = DI.ModelMgr.ModelHeroAwake.brightnesses[brightness - 1] ?? {};
  UIExtendUtil.setText(label, FW.G_W(name), colours[brightness - 1]);
}
