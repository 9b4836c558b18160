import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';

/** What so many pieces of a suit give at a star, all in all. */
export function suitRow(
  refId: number,
  star: number,
  number: number,
): RefRow<'decorationSuitRef'> | undefined {
  return DI.Ref.RefMgrdecorationSuitRef.getRef(['refId', 'star', 'number'], refId, star, number);
}
