import { DI } from '#app/controller/di';
import type { AttributeEffect } from '#app/ref/row-shapes';

/** Returns the number of heroes of each camp, the largest group first. */
export function campsOf(camps: readonly number[]): [camp: number, heroes: number][] {
  const groups = new Map<number, number>();
  for (const camp of camps) groups.set(camp, (groups.get(camp) ?? 0) + 1);
  return [...groups].sort(([camp, heroes], [otherCamp, others]) => others - heroes || camp - otherCamp);
}

/** Returns the bonus for every hero of a team, which depends on its largest group of one camp. */
export function campBonus(camps: readonly number[]): readonly AttributeEffect[] {
  const [[, heroes] = [0, 0]] = campsOf(camps);
  return DI.Ref.RefMgrcampRestraintRef.getRef('number', heroes)?.effect ?? [];
}
