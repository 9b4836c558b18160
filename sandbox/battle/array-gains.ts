import type { AttributeEffect } from '#app/ref/row-shapes';
import { findRow, rows } from '#sandbox/core/tables';
import type { Army } from './army';

/** Returns the bonuses of the army's battle array, including those for a better array than the enemy's. */
export function arrayGains({ array }: Army, enemy: Army): readonly AttributeEffect[] {
  if (!array) return [];
  const grades = rows('tacticalGradeRef').where('refId', array.refId);
  const skills = grades?.where('grade', array.grade)?.rows[0]?.skill ?? [];
  const restraint = findRow('tacticalRestrainRef', array.refId)?.[`restrain${enemy.array?.refId ?? 0}`] ?? [];
  return [...skills.flatMap(id => findRow('skillRef', id, 'id')?.propertyEffect ?? []), ...restraint];
}
