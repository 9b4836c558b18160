import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { RefRow } from '#app/ref/ref-rows';

/** Returns the figure that the player wears. Players who have never chosen one have the default figure. */
export function ownFigure(): RefRow<'ornamentRef'> {
  const { RefMgrornamentRef } = DI.Ref;
  const worn = RefMgrornamentRef.getRef('refId', DI.CacheMgr.getCmdPlayer()?.bodyRefId);
  return worn ?? RefMgrornamentRef.getRef('type', ORNAMENT_TYPE.style)!;
}
