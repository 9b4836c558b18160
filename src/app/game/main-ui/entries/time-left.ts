import type { CmdDisplayVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { entryOf } from './found-entries';

/**
 * Returns the text below the button of a function.
 *
 * @param secondsLeft - `undefined` if there is no end
 */
export function textBelow(
  functionId: number,
  secondsLeft: number | undefined,
  record: CmdDisplayVO | undefined,
): string {
  const entry = entryOf(functionId);
  if (entry?.status) return entry.status(record);
  if (secondsLeft === undefined) return '';
  return entry?.text?.(secondsLeft, record) ?? TimeUtil.timeSec2HMSStrAct2(secondsLeft);
}
