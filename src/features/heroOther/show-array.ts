/*
 * Draws the facts of one array into a screen and works out what its next upgrade is. The level
 * rows of the array are loaded once and serve to check the state, to sum up the attributes and to
 * find the next level. The returned step carries the same costs that were just shown, so the
 * caller can send the matching request without deciding again between level and grade.
 */
import { DI } from '#app/controller/di';
import { showNeeds } from '#app/game/hero/gear/gear-cost';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type ArrayState, gradeRow, skillText } from './arrays';

/** Next upgrade of an array: a level, or a grade if the next level requires one. */
export interface ArrayStep {
  /**
   * True if `consume` pays for the next grade, false if it pays for the next level.
   */
  isGrade: boolean;
  consume: readonly Goods[];
}

/**
 * Shows an array with its attributes, skills and costs. Returns the next upgrade, or `undefined` at the maximum level.
 */
export function showArrayFacts(com: Component, state: ArrayState): ArrayStep | undefined {
  const { refId, level, grade } = state;
  const { RefMgrtacticalRef, RefMgrtacticalLevellRef } = DI.Ref;
  const levels = RefMgrtacticalLevellRef.getTlRef('refId', refId);
  // Level 0 needs a row in the table too, because an array that hasn't been studied is shown with
  // level 0 and grade 1.
  if (!gradeRow(refId, grade) || !levels.some(row => row.level === level)) {
    FW.Log.error('战阵配置异常', refId, grade, level);
    return undefined;
  }
  const next = levels.find(row => row.level === level + 1);
  const name = RefMgrtacticalRef.getRef('refId', refId)?.name ?? '';
  com.tm('panel_bg.title').text = `${FW.G_W(name)}(Lv${level})`;
  // Only the first effect of the next level is passed on, as the hint has room for one attribute.
  showAttributes(com, levels, state, next?.effect[0]);
  showSkills(com, state);
  const step = next && stepTo(next, state);
  com.setSelectedPage('满级', !next);
  showNeeds(com.tm('list_consume', List), step?.consume ?? []);
  return step;
}

function stepTo(next: RefRow<'tacticalLevellRef'>, { refId, grade }: ArrayState): ArrayStep | undefined {
  // At level 12 and grade 1, if level 13 requires grade 2, the check fails and the costs of grade
  // 2 are returned. Once the grade is 2, the same call returns the costs of level 13.
  if (grade >= next.grade) return { isGrade: false, consume: next.consume };
  const row = gradeRow(refId, grade + 1);
  if (!row) FW.Log.error('战阵配置异常', refId, grade + 1);
  return row && { isGrade: true, consume: row.consume };
}

/** Lists all attributes that the array can give. One of them also shows what the next level adds. */
function showAttributes(
  com: Component,
  levels: readonly RefRow<'tacticalLevellRef'>[],
  { level }: ArrayState,
  gain: AttributeEffect | undefined,
): void {
  const sums: Record<number, Required<AttributeEffect>> = {};
  for (const row of levels) {
    for (const { type, incValue = 0, addValue = 0 } of row.effect) {
      // The entry is made before the level is checked, so that attributes which only higher levels
      // give are listed with 0. If the two lines changed places, an array at level 0 could have an
      // empty list.
      sums[type] ??= { type, incValue: 0, addValue: 0 };
      // Levels add up: at level 3, the effects of all rows up to 3 are summed.
      if (row.level > level) continue;
      sums[type].incValue += incValue;
      sums[type].addValue += addValue;
    }
  }
  const lines = GameConsts.mergeAttrsToList(sums);
  const list = com.tm('list_prop', List);
  list.init(undefined, (_index, row: Component, effect: AttributeEffect) => {
    row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
    row.tm('title').text =
      `${FW.G_W(GameConsts.getAttrName(effect.type))}:${GameConsts.getAttrValue(effect)}`;
  });
  list.update(lines);
  // Index 0 shows no hint and index n points at line n, hence the + 1. A type that isn't found
  // gives -1 + 1 = 0, which is again no hint.
  com.setSelectedIndex('属性提示', gain ? lines.findIndex(({ type }) => type === gain.type) + 1 : 0);
  if (gain) com.tm('com_prop.title').text = GameConsts.getAttrValue(gain);
}

function showSkills(com: Component, { refId, grade }: ArrayState): void {
  const next = gradeRow(refId, grade + 1);
  // Undefined at the highest grade, where only the current skill is listed.
  const prompt = next && StringUtil.format(FW.G_W('{0}级可进阶'), next.level);
  const skills = [{ text: skillText(refId, grade), prompt: '' }];
  if (prompt) skills.push({ text: skillText(refId, grade + 1), prompt });
  const list = com.tm('list_use_porp', List);
  list.init(undefined, (_index, row: Component, skill: (typeof skills)[number]) => {
    row.tm('title').text = FW.G_W(skill.text);
    row.tm('lb_prompt').text = skill.prompt;
  });
  list.update(skills);
}
