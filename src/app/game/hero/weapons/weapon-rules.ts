import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

/** How much higher the id of a weapon's fragments is than its own. */
export const toFragments = 100_000;

export enum WeaponOperation {
  bear = 1,
  layDown = 2,
}

/** Whether a hero can bear a weapon. */
export function suitsHero(
  { monsterRefId, job }: RefRow<'immortalsRef'>,
  hero: Pick<RefRow<'monsterRef'>, 'refId' | 'type'>,
): boolean {
  return (!monsterRefId || monsterRefId === hero.refId) && (!job || job === hero.type);
}

/** What leads a weapon on from a star, as its setting has it. */
interface StarStep {
  fragments: number;
  cost: Goods[];
}

export function starCost(refId: number, step: StarStep | undefined): Goods[] | undefined {
  return step && [{ refId: refId + toFragments, number: step.fragments }, ...step.cost];
}

/** All that the stars of a weapon have cost. */
export function spentOnStars(refId: number, star: number, steps: readonly StarStep[]): Goods[] {
  return steps.slice(0, star - 1).flatMap(step => starCost(refId, step) ?? []);
}
