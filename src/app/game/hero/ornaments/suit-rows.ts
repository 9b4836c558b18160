import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';

/** Returns the total bonuses for this number of pieces of a suit. */
export function suitRow(
  refId: number,
  star: number,
  number: number,
): RefRow<'decorationSuitRef'> | undefined {
  return DI.Ref.RefMgrdecorationSuitRef.getRef(['refId', 'star', 'number'], refId, star, number);
}
