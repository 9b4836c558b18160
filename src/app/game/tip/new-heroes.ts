import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';

/** Returns the heroes among new goods that the player didn't own before. */
export function newHeroesIn(goods: readonly Goods[]): number[] {
  const gained = new Map<number, number>();
  for (const { refId, number } of goods) gained.set(refId, (gained.get(refId) ?? 0) + number);
  const owned = DI.CacheMgr.getTlCmdHero();
  return [...gained].flatMap(([refId, number]) => {
    const copies = owned.filter(({ monsterRefId }) => monsterRefId === refId).length;
    return copies > 0 && copies <= number ? [refId] : [];
  });
}
