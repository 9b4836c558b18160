import type { AttributeEffect } from '#app/ref/row-shapes';
import { getRow, rows } from '#sandbox/core/tables';
import type { Army } from './army';

/** Returns the bonus from the relief hero, depending on class and stars. */
export function reliefGains({ heroes }: Army): readonly AttributeEffect[] {
  const relief = heroes.find(({ isRelief }) => isRelief)?.hero;
  if (!relief) return [];
  const { type } = getRow('monsterRef', relief.monsterRefId);
  return (
    rows('reliefRef')
      .where('job', type)
      ?.rows.find(({ rank }) => rank === relief.star)?.effect ?? []
  );
}
