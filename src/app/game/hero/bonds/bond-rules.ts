import type { RefRow } from '#app/ref/ref-rows';

/** A bond slot of a hero. */
export type BondRow = RefRow<'monsterFetterRef'>;

/** Type of bonds that accept any hero of a camp. All others require a particular hero. */
const ofCamp = 1;

/** Returns the camp of heroes that a slot accepts, or 0 if it requires a particular hero. */
export function campOf({ type, relate }: BondRow): number {
  return type === ofCamp ? relate[0] : 0;
}

/** Returns whether a hero fits a slot. `camp` is the hero's original one. */
export function suits(row: BondRow, monsterRefId: number, camp: number): boolean {
  return campOf(row) ? campOf(row) === camp : row.relate[0] === monsterRefId;
}
