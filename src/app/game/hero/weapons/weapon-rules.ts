import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

/** Difference between the ids of a weapon's fragments and of the weapon. */
export const toFragments = 100_000;

export enum WeaponOperation {
  bear = 1,
  unequip = 2,
}

/** Returns whether a hero can wear a weapon. */
export function suitsHero(
  { monsterRefId, job }: RefRow<'immortalsRef'>,
  hero: Pick<RefRow<'monsterRef'>, 'refId' | 'type'>,
): boolean {
  return (!monsterRefId || monsterRefId === hero.refId) && (!job || job === hero.type);
}

/** Costs of a weapon's next star. */
interface StarStep {
  fragments: number;
  cost: Goods[];
}

export function starCost(refId: number, step: StarStep | undefined): Goods[] | undefined {
  return step && [{ refId: refId + toFragments, number: step.fragments }, ...step.cost];
}

/** Returns the total costs of a weapon's stars. */
export function spentOnStars(refId: number, star: number, steps: readonly StarStep[]): Goods[] {
  return steps.slice(0, star - 1).flatMap(step => starCost(refId, step) ?? []);
}
