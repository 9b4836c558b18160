import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { summedEffects } from '../gear/gear-gain';

type LevelRow = RefRow<'gemstoneSystemRef'>;

/** Returns all levels of a class's gem mount. */
export function levelsOf(job: number): readonly LevelRow[] {
  return DI.Ref.RefMgrgemstoneSystemRef.getTlRef('type', job);
}

/** Returns the progress of a level from 0 to 1, as shown on the bar. Each slot has a section of its own. */
export function progressAt(levels: readonly LevelRow[], level: number): number {
  if (level >= levels.length) return 1;
  const { number } = levels[level - 1];
  const stretch = levels.filter(row => row.number === number);
  const passed = stretch.findIndex(row => row.level === level) + Number(number === 1);
  return (5 + 25 * (number - 1) + (15 * passed) / stretch.length) / 100;
}

/** Returns the total attributes up to a level. They are sorted as the class lists them, all others come last. */
export function bonusesAt(levels: readonly LevelRow[], level: number, job: number): AttributeEffect[] {
  const all = DI.ModelMgr.ModelGem.setting(`allLvPropType${job}`);
  const gained = levels.filter(row => row.level <= level).flatMap(({ extraEffect }) => extraEffect);
  const sums = summedEffects([...all, ...gained]);
  const types = [...all, ...gained].map(({ type }) => type);
  return sums.sort((left, right) => types.indexOf(left.type) - types.indexOf(right.type));
}
