import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';

/** An event with the column and the row where it is. */
export type EventPlace = readonly [gx: number, gy: number, event: RefRow<'epicEventRef'>];

/**
 * Tells the server that the player has done what there was to do.
 *
 * @param id - what he has chosen
 */
export function reportEvent([x, y, { refId }]: EventPlace, id?: number): Promise<boolean> {
  const item = { eventRefId: refId, status: 1, index: 0 };
  return DI.ModelMgr.ModelExpediton.CmdEpicEventClickReqMsg({ x, y }, item, id);
}
