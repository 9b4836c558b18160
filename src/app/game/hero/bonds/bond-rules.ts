import type { RefRow } from '#app/ref/ref-rows';

/** A place for somebody who is bound to a hero. */
export type BondRow = RefRow<'monsterFetterRef'>;

/** Bonds of this type hold with anybody of a camp, all others with one kind of hero. */
const ofCamp = 1;

/** The camp whose heroes can be bound there; 0 where it has to be one kind of hero. */
export function campOf({ type, relate }: BondRow): number {
  return type === ofCamp ? relate[0] : 0;
}

/** Whether a hero can be bound there. What counts is the camp of his kind. */
export function suits(row: BondRow, monsterRefId: number, camp: number): boolean {
  return campOf(row) ? campOf(row) === camp : row.relate[0] === monsterRefId;
}
