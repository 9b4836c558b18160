import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';

/** Column and row of a map cell, and the event there. */
export type EventPlace = readonly [gx: number, gy: number, event: RefRow<'epicEventRef'>];

/**
 * Reports to the server that the player has completed an event.
 *
 * @param id - the player's choice, if the event offers one
 */
export function reportEvent([x, y, { refId }]: EventPlace, id?: number): Promise<boolean> {
  const item = { eventRefId: refId, status: 1, index: 0 };
  return DI.ModelMgr.ModelExpediton.CmdEpicEventClickReqMsg({ x, y }, item, id);
}
