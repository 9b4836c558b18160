import { joinFound } from '#app/controller/found-files';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Entry } from './entry';

const files = import.meta.glob<Record<string, Entry>>(
  ['../../**/entry-*.ts', '../../../../features/**/entry-*.ts'],
  { eager: true, import: 'default' },
);

/** By the names of their functions. */
const entries = joinFound(files);

export const allEntries: readonly Entry[] = Object.values(entries);

/** What is known of a function; nothing for one whose button needs no more than its row. */
export function entryOf(functionId: eCARD_FUNCTION_TYPE): Entry | undefined {
  return entries[eCARD_FUNCTION_TYPE[functionId]];
}
