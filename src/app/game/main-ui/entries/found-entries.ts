import { mergeExports } from '#app/controller/found-files';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Entry } from './entry';

const files = import.meta.glob<Record<string, Entry>>(
  ['../../**/entry-*.ts', '../../../../features/**/entry-*.ts'],
  { eager: true, import: 'default' },
);

/** Entries by function name. */
const entries = mergeExports(files);

export const allEntries: readonly Entry[] = Object.values(entries);

/** Returns the entry of a function, or `undefined` if its button needs no more than the table row. */
export function entryOf(functionId: eCARD_FUNCTION_TYPE): Entry | undefined {
  return entries[eCARD_FUNCTION_TYPE[functionId]];
}
