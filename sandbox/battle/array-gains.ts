import type { AttributeEffect } from '#app/ref/row-shapes';
import { findRow, rows } from '#sandbox/core/tables';
import type { Army } from './army';

/** What everybody gains by the array in which the army stands, and by standing in a better one than the enemy. */
export function arrayGains({ array }: Army, enemy: Army): readonly AttributeEffect[] {
  if (!array) return [];
  const grades = rows('tacticalGradeRef').where('refId', array.refId);
  const skills = grades?.where('grade', array.grade)?.rows[0]?.skill ?? [];
  const restraint = findRow('tacticalRestrainRef', array.refId)?.[`restrain${enemy.array?.refId ?? 0}`] ?? [];
  return [...skills.flatMap(id => findRow('skillRef', id, 'id')?.propertyEffect ?? []), ...restraint];
}
