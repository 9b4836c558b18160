import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { HeroStuff } from '#app/ref/row-shapes';

/** Special values of `camp`: the same kind of hero, or the one that the row names. */
const sameKind = -1;
const namedHero = -2;

/** Required heroes, with their number. */
export interface Need extends HeroStuff {
  /** Required kind of hero, if any. */
  kind?: number;
}

/** A slot for heroes that another star consumes. */
export interface StarUpSlot extends Need {
  /** 0 for the main slot, 1 for the first of the others. */
  key: number;
}

/** Returns the slots in order, the main one first if there is one. */
export function slotsOf({ monsterRefId, mainStuff, stuff }: RefRow<'monsterStarStuffRef'>): StarUpSlot[] {
  const main = mainStuff.slice(0, 1).map(need => ({ ...need, key: 0, kind: monsterRefId }));
  const others = stuff.map((need, at) => ({ ...need, key: at + 1, kind: kindOf(need, monsterRefId) }));
  return [...main, ...others];
}

export function isMain({ key }: StarUpSlot): boolean {
  return key === 0;
}

/** Returns the index among the other slots; 0 for the main one. */
export function indexOf({ key }: StarUpSlot): number {
  return Math.max(key - 1, 0);
}

/** Returns the required kind of hero, or `undefined` if several kinds fit. */
export function kindOf({ camp, campList, monsterRefId }: HeroStuff, raised: number): number | undefined {
  if (campList?.length) return undefined;
  return camp === sameKind ? raised : camp === namedHero ? monsterRefId : undefined;
}

/** Returns whether a hero meets the requirements. His original camp counts. */
export function meetsNeed(
  { star, kind, camp, campList }: Need,
  hero: Pick<CmdMonsterVO, 'monsterRefId' | 'star'>,
  campOfKind: number,
): boolean {
  if (hero.star !== star) return false;
  if (kind) return hero.monsterRefId === kind;
  return campList?.length ? campList.includes(campOfKind) : !camp || camp === campOfKind;
}
