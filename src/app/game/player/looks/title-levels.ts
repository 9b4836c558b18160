import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';

/** Returns the level of a title; 1 if the player doesn't own it. */
export function levelOfTitle(refId: number): number {
  return DI.CacheMgr.getCmdOrnamentVO(refId)?.level || 1;
}

/** Returns the attributes and upgrade costs of a title at a level. Most temporary titles have no levels. */
export function titleLevel(refId: number, level: number): RefRow<'ornamentLevelRef'> | undefined {
  return DI.Ref.RefMgrornamentLevelRef.getRef(['refId', 'level'], refId, level);
}
