import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';

/** Those of the goods just won who are heroes that the player did not have before. */
export function newHeroesIn(goods: readonly Goods[]): number[] {
  const gained = new Map<number, number>();
  for (const { refId, number } of goods) gained.set(refId, (gained.get(refId) ?? 0) + number);
  const owned = DI.CacheMgr.getTlCmdHero();
  return [...gained].flatMap(([refId, number]) => {
    const copies = owned.filter(({ monsterRefId }) => monsterRefId === refId).length;
    return copies > 0 && copies <= number ? [refId] : [];
  });
}
