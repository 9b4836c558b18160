import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { HeroStuff } from '#app/ref/row-shapes';

/** Instead of a camp: the hero himself, or the one that the row names. */
const himself = -1;
const namedHero = -2;

/** Who is asked for, and how many. */
export interface Need extends HeroStuff {
  /** Only this kind of hero will do. */
  kind?: number;
}

/** One of the places that other heroes fill when a hero gets another star. */
export interface StarUpPlace extends Need {
  /** 0 for the main place, then 1 for the first of the others. */
  key: number;
}

/** The places in their order, the main one first if there is one. */
export function placesOf({ monsterRefId, mainStuff, stuff }: RefRow<'monsterStarStuffRef'>): StarUpPlace[] {
  const main = mainStuff.slice(0, 1).map(need => ({ ...need, key: 0, kind: monsterRefId }));
  const others = stuff.map((need, at) => ({ ...need, key: at + 1, kind: kindOf(need, monsterRefId) }));
  return [...main, ...others];
}

export function isMain({ key }: StarUpPlace): boolean {
  return key === 0;
}

/** Where a place stands among the others; the main one has a list of its own. */
export function indexOf({ key }: StarUpPlace): number {
  return Math.max(key - 1, 0);
}

/** The only kind of hero that will do, if it has to be one. */
export function kindOf({ camp, campList, monsterRefId }: HeroStuff, raised: number): number | undefined {
  if (campList?.length) return undefined;
  return camp === himself ? raised : camp === namedHero ? monsterRefId : undefined;
}

/** Whether a hero is who is asked for. What counts is the camp of his kind, not one that he has changed to. */
export function fits(
  { star, kind, camp, campList }: Need,
  hero: Pick<CmdMonsterVO, 'monsterRefId' | 'star'>,
  campOfKind: number,
): boolean {
  if (hero.star !== star) return false;
  if (kind) return hero.monsterRefId === kind;
  return campList?.length ? campList.includes(campOfKind) : !camp || camp === campOfKind;
}
