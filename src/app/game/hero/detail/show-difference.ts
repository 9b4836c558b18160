import { AttributeType } from '#app/enum/fight';
import type { Component } from '#platform/ui/component';
import type { MonsterVO } from '../monster-vo';

/** Values in the rows of a comparison, by the names of the rows. */
const values: Readonly<Record<string, (hero: MonsterVO) => number>> = {
  com_power: hero => hero.getFightValue(),
  com_lv: hero => hero.getBaseProByType(AttributeType.levelLimit),
  com_hp: hero => hero.getBaseProByType(AttributeType.maxHp),
  com_atk: hero => hero.getBaseProByType(AttributeType.atk),
  com_def: hero => hero.getBaseProByType(AttributeType.def),
  com_speed: hero => hero.getBaseProByType(AttributeType.speed),
};

/** Compares a hero before and after a change, in the rows that the component has. */
export function showDifference(com: Component, before: MonsterVO, after: MonsterVO): void {
  for (const [name, read] of Object.entries(values)) {
    const row = com.find(name);
    if (!row) continue;
    row.tm('lb_value_last').text = `${Math.round(read(before))}`;
    row.tm('lb_grow_up').text = `${Math.round(read(after))}`;
  }
}
