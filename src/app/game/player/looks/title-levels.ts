import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';

/** The player's level of a title; 1 as long as he has none. */
export function levelOfTitle(refId: number): number {
  return DI.CacheMgr.getCmdOrnamentVO(refId)?.level || 1;
}

/** What a title gives at a level, and what it takes to get there. Most titles that are only lent have no levels. */
export function titleLevel(refId: number, level: number): RefRow<'ornamentLevelRef'> | undefined {
  return DI.Ref.RefMgrornamentLevelRef.getRef(['refId', 'level'], refId, level);
}
