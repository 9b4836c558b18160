import { starsForCamps } from '#app/game/hero/formation/relief-camp';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { campsOf } from '#app/utils/camp-bonus';
import { findRow } from '#sandbox/core/tables';
import type { Army, ArmyHero } from './army';

/** Returns the bonus for starting with several heroes of one camp. A relief hero with enough stars counts, too. */
export function campGains({ heroes, reliefCamp }: Army): readonly AttributeEffect[] {
  const camps = heroes.filter(isStarter).map(({ hero }) => findRow('monsterRef', hero.monsterRefId)!.camp);
  const reliefCounts = heroes.every(entry => isStarter(entry) || entry.hero.star >= starsForCamps);
  const [[, united] = [0, 0]] = campsOf(reliefCamp && reliefCounts ? [...camps, reliefCamp] : camps);
  return findRow('campRestraintRef', united, 'number')?.effect ?? [];
}

function isStarter({ location, round }: ArmyHero): boolean {
  return location > 0 && !round;
}
