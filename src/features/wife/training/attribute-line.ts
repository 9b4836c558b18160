import { DI } from '#app/controller/di';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { attributeAt } from '../beauty-bonuses';

/** Shows an attribute as an amount, or as a percentage if it has no amount. */
export function showEffect(line: Component, { type, incValue = 0, addValue = 0 }: AttributeEffect): void {
  const { simpleName = '' } = DI.Ref.RefMgrattributeRef.getRef('refId', type) ?? {};
  const value = incValue > 0 ? { type, incValue } : { type, addValue };
  line.tm('img_icon').icon = GameConsts.getAttrIcon(type);
  line.tm('lb_name').text = `${FW.G_W(simpleName)}:`;
  line.tm('lb_num').text = GameConsts.getAttrValue(value, 2, true);
}

/** Like `showEffect`, with the growth that experience within the level has added. */
export function showGrowth(
  line: Component,
  { type, incValue = 0, addValue = 0 }: AttributeEffect,
  perExperience: AttributeEffect | undefined,
  experience: number,
): void {
  const growth = attributeAt(perExperience ?? { type }, experience);
  showEffect(line, {
    type,
    incValue: Math.floor(incValue + growth.incValue),
    addValue: Math.floor(addValue + growth.addValue),
  });
}

/** Fills a training's two attribute lines and hides unused ones. */
export function showEffects(com: Component, effects: readonly AttributeEffect[]): void {
  for (const at of [0, 1]) {
    const line = com.tm(`nature${at}`, Component);
    line.visible = at in effects;
    if (at in effects) showEffect(line, effects[at]);
  }
}
