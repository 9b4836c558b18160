import { UIExtendUtil } from '#app/base/ui-extend-util';
import { textColor } from '#app/enum/colours';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { MonsterVO } from '../monster-vo';

/** Returns the difference in power after a change of the hero's record. Negative if he gets weaker. */
export function powerGain(hero: CmdMonsterVO, change: Partial<CmdMonsterVO>): number {
  return MonsterVO.of({ ...hero, ...change }).getFightValue() - MonsterVO.of(hero).getFightValue();
}

/** Shows a difference in power, in red if it is negative. */
export function showPowerGain(label: UIObject, gain: number): void {
  const amount = Math.abs(gain).toLocaleString('en');
  const words = gain ? `${FW.G_W('战力')}${gain > 0 ? '+' : '-'}${amount}` : '';
  UIExtendUtil.setText(label, words, gain < 0 ? textColor.Red : '');
}

/**
 * Compares current attributes with those of the next step, in rows with `lb_now` and `lb_next`.
 *
 * @param next - `undefined` at the maximum level
 */
export function showNext(
  list: List,
  now: readonly AttributeEffect[],
  next: readonly AttributeEffect[] | undefined,
): void {
  const types = [...new Set([...now, ...(next ?? [])].map(({ type }) => type))];
  list.init(undefined, (_index, row: Component, type: number) => {
    const valueIn = (effects: readonly AttributeEffect[]) =>
      GameConsts.getAttrValue(effects.find(effect => effect.type === type));
    row.tm('ld_icon').icon = GameConsts.getAttrIcon(type);
    row.tm('lb_name').text = FW.G_W(GameConsts.getAttrName(type));
    row.tm('lb_now').text = valueIn(now);
    row.setSelectedPage('满级', !next);
    row.tm('lb_next').text = next ? valueIn(next) : '';
  });
  list.update(types);
}

/** Returns an attribute with its value: "攻击+260". */
export function attributeText(effect: AttributeEffect): string {
  return `${FW.G_W(GameConsts.getAttrName(effect.type))}+${GameConsts.getAttrValue(effect, 2, true)}`;
}

/** Returns how much an attribute gains in the next step. */
export function attributeGain(now: AttributeEffect, next: AttributeEffect): AttributeEffect {
  return {
    type: now.type,
    incValue: (next.incValue ?? 0) - (now.incValue ?? 0),
    addValue: (next.addValue ?? 0) - (now.addValue ?? 0),
  };
}

/** Sums up effects by attribute, sorted by type. */
export function summedEffects(effects: readonly AttributeEffect[]): Required<AttributeEffect>[] {
  const sums = new Map<number, Required<AttributeEffect>>();
  for (const { type, incValue = 0, addValue = 0 } of effects) {
    const sum = sums.get(type) ?? { type, incValue: 0, addValue: 0 };
    sums.set(type, { type, incValue: sum.incValue + incValue, addValue: sum.addValue + addValue });
  }
  return [...sums.values()].sort((left, right) => left.type - right.type);
}
