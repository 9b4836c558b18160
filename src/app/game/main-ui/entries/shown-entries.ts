import type { RefRow } from '#app/ref/ref-rows';
import { isBlocked, shownRecord } from './display-records';
import { entryOf } from './found-entries';

/** Returns whether the button of a row is visible. */
export function isEntryShown({ refId, disappear }: RefRow<'functionActOpenRef'>): boolean {
  const isLasting = disappear === 0 && !isBlocked(refId);
  const record = shownRecord(refId);
  return (isLasting || !!record) && (entryOf(refId)?.isShown?.(record) ?? true);
}
