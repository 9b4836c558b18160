/*
 * Fills the growth part of the illusions' screen from the level table. The rows up to the current
 * level are summed into attributes, the row after it supplies the gains, and the last reached row
 * supplies the price.
 */
import { DI } from '#app/controller/di';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { type AttributeSum, sumsOf } from '#app/utils/attributes/attribute-sums';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { attributeName, attributeText } from './show-attributes';
import { enough, showBeastCost } from './show-beast-cost';

/** The screen has room for two attributes. */
const places = ['abCom0', 'abCom1'];

/**
 * Shows an illusion's attributes and the price of its next level. Returns the first goods that are missing, or
 * `enough`.
 */
export function showIllusionGrowth(com: Component, refId: number, level: number): number {
  const levels = DI.Ref.RefMgrmagicCubeIllusionLevelRef.getTlRef('id', refId);
  // Undefined at the highest level, which hides the gains and makes the function return `enough`
  // without showing a price.
  const next = levels.find(row => row.level === level + 1);
  const reached = levels.filter(row => row.level <= level);
  const sums = sumsOf(reached.flatMap(({ basicEffect }) => basicEffect));
  com.tm('lb_level', Label).setVar('lv', level).flushVars();
  for (const [at, place] of places.entries()) {
    // A place without an attribute is hidden, and sums beyond the second are not shown.
    com.tm(place).visible = at < sums.length;
    if (sums[at]) showGain(com.tm(place, Component), sums[at], next?.basicEffect);
  }
  com.setSelectedIndex('满级', next ? 0 : 1);
  if (!next) return enough;
  return showBeastCost(
    com,
    [
      ['res0', 'lb_cost0', 'res0Btn'],
      ['res1', 'lb_cost1'],
    ],
    reached.at(-1)?.cost ?? [],
  );
}

function showGain(row: Component, sum: AttributeSum, next: readonly AttributeEffect[] = []): void {
  // Only gains of an attribute that the illusion already has are found; `gain` is undefined if the
  // next level does not raise it.
  const [gain] = sumsOf(next.filter(({ type }) => type === sum.type));
  row.tm('img_icon').icon = GameConsts.getAttrIcon(sum.type);
  row.tm('lb_n1').text = `${attributeName(sum.type)}:`;
  row.tm('lb_n2').text = attributeText(sum);
  row.setSelectedPage('提升', !!gain);
  if (gain) row.tm('lb_add').text = ` + ${attributeText(gain)}`;
}
